/// <summary>A face, a background or a pin to choose; without a row it stands for "no pin".</summary>
public class HeadItemScript : Component
{
    public GameButton GameButton = null!;
    public Image Image_Bg = null!;
    public Image Image_Head = null!;
    public Image Image_Pin = null!;
    public SceneObject Image_None = null!;
    public SceneObject Image_Select = null!;

    Action? tapped;

    public ConfHeadPhoto? Row { get; private set; }

    public static HeadItemScript GetHeadItemScript(Transform parent) => UITemplate.Add<HeadItemScript>(GameUINames.HeadItem, parent);

    /// <summary>Gives every row a cell below the parent, and hides the cells that are left over.</summary>
    public static void Fill(Transform parent, IReadOnlyList<ConfHeadPhoto?> rows, AvatarChoice chosen, Action<ConfHeadPhoto?> choose)
    {
        while (parent.ChildCount < rows.Count)
            GetHeadItemScript(parent);
        foreach (var (index, cell) in parent.Children.Index())
        {
            cell.SceneObject.SetActive(index < rows.Count);
            if (index < rows.Count)
                cell.GetComponent<HeadItemScript>()!.InitUI(rows[index], chosen.Has(rows[index]), () => choose(rows[index]));
        }
    }

    public void InitUI(ConfHeadPhoto? row, bool isChosen, Action tap)
    {
        Row = row;
        tapped = tap;
        var alone = default(AvatarChoice).With(row);
        CommonUtil.SetPlayerBg(Image_Bg, alone.AvatarInfo);
        CommonUtil.SetPlayerPin(Image_Pin, alone.AvatarInfo);
        Image_Head.SceneObject.SetActive(row?.type == HeadPhotoType.Face);
        Image_Head.Sprite = CommonUtil.GetPlayerIcon(alone.SelctSn);
        Image_None.SetActive(row == null);
        Image_Select.SetActive(isChosen);
    }

    protected override void OnCreate() => GameButton.onEnableClick.Add(() => tapped?.Invoke());
}
