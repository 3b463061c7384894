/// <summary>A blessing on offer: what one more of it gains, and how many the player has. It is grey when they can have no more.</summary>
public class BabylonChooseBlessItemScript : Component
{
    public Image blessImage = null!;
    public Text mTitleText = null!;
    public Text mNameText = null!;
    public Text mCountText = null!;
    public GameButton mSelectBtn = null!;
    public Toggle toggle = null!;

    int curBlessCount;
    int maxBlessCount;

    public int BlessId { get; private set; }

    public void SetItemData(int blessId)
    {
        var tower = BabylonTowerModel.Instance;
        BlessId = blessId;
        curBlessCount = tower.GetZhufuSkillCount(blessId);
        maxBlessCount = tower.GetTowerBuffMax(blessId);
        mTitleText.SetI18N(ConfSkill.Get(blessId)?.name);
        mNameText.Content = tower.GetSelectSkillBuffTip(blessId, tower.GetZhufuSkillCountForTip(blessId), out var icon);
        blessImage.Sprite = BabylonTowerModel.OrCommonIcon(icon);
        mCountText.SetI18N("choose_blessing_panel_have_num", curBlessCount, maxBlessCount);
        toggle.SetQuietly(false);
        mSelectBtn.SetButtonEnable(canSelected());
    }

    public bool canSelected() => curBlessCount < maxBlessCount;

    public bool isToggleSelected() => toggle.IsOn;

    public void SetItemSelected() => toggle.IsOn = true;

    public void SetGudieObj() => GuideManager.Instance.Add(GuideId.Guide_1170001, mSelectBtn.Transform);

    protected override void OnCreate()
    {
        mSelectBtn.onEnableClick.Add(SetItemSelected);
        mSelectBtn.onUnEnableClick.Add(static () => Dialogs.Toast("blessing_at_its_top"));
    }
}
