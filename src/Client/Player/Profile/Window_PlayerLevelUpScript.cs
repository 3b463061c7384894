/*
 * Celebrates a level once and then runs the step that the caller handed over. Callers go through
 * GoOnAfter, which runs that step at once if no level waits, and otherwise clears the mark in
 * PlayerModel and shows the window. OnOpen compares the table rows of the level left and the level
 * reached to fill in the gifts and the growth. The button, the back key and the case of a missing
 * row all end in onHandClickNext, the one place where the window closes and the stored step runs.
 */
using System.Globalization;

/// <summary>Celebrates a new level: what has been filled up, what has grown, and the gifts.</summary>
public class Window_PlayerLevelUpScript : DialogWindow
{
    const float SecondsBetweenLights = 0.25f;

    /// <param name="DoNext">Runs when the window has closed.</param>
    public readonly record struct Param(Action? DoNext);

    Action? doNext;
    Text Text_Level = null!;
    Text Text_Nums1 = null!;
    Text Text_Nums2 = null!;
    Image Image_Icon2 = null!;
    SceneObject Image_Pvp = null!;
    SceneObject Image_Allianceboss = null!;
    Transform Rect_WorldEnergy = null!;
    Transform Rect_HeroBag = null!;
    Transform Rect_TeamCost = null!;

    protected override bool MakesWayForPopUps => true;

    /// <summary>Celebrates a level that the player has just reached, and then leads on.</summary>
    public static void GoOnAfter(Action? next)
    {
        // A hasty second tap on the button that leads on.
        if (WindowManager.IsActive(WindowType.Window_PlayerLevelUp))
            return;
        if (!PlayerModel.Instance.IsLevelUp)
        {
            EventHelper.Instance.Do(next);
            return;
        }
        // Stores the present level as the last one told. After a jump from 4 to 7 the mark becomes
        // 7, so a single celebration follows, and it compares only rows 6 and 7.
        PlayerModel.Instance.IsLevelUp = false;
        WindowManager.ShowWindow(WindowType.Window_PlayerLevelUp, new Param(next));
    }

    /// <summary>
    /// Going back counts as the button, so the step that waits in doNext isn't lost.
    /// </summary>
    public override void OnBack() => onHandClickNext();

    protected override void bindingData()
    {
        Text_Level = Bind<Text>("Image/Image_Bg/Text_Level");
        Image_Pvp = Bind<SceneObject>("Image/Rect_Nums/Rect_Energy/Image_Pvp");
        Image_Allianceboss = Bind<SceneObject>("Image/Rect_Nums/Rect_Energy/Image_Allianceboss");
        Rect_WorldEnergy = Bind<Transform>("Image/Rect_Nums/Rect_Change/Rect_WorldEnergy");
        Rect_HeroBag = Bind<Transform>("Image/Rect_Nums/Rect_Change/Rect_HeroBag");
        Rect_TeamCost = Bind<Transform>("Image/Rect_Nums/Rect_Change/Rect_TeamCost");
        Text_Nums1 = Bind<Text>("Image/Rect_Awards/Rect_Award1/Text_Nums");
        Text_Nums2 = Bind<Text>("Image/Rect_Awards/Rect_Award2/Text_Nums");
        Image_Icon2 = Bind<Image>("Image/Rect_Awards/Rect_Award2/Image_Icon");
        BindButton("GameButton_Next", onHandClickNext);
    }

    protected override void TakeData(object? data) => doNext = (data as Param?)?.DoNext;

    protected override void OnOpen()
    {
        base.OnOpen();
        var player = PlayerModel.Instance;
        // Without both rows there is nothing to compare, so the window leaves by itself through
        // the same exit as the button, and the caller's step still runs.
        if (ConfHuman.Get(player.Level - 1) is not { } before || ConfHuman.Get(player.Level) is not { } now)
        {
            WhileOpen.EachFrame(onHandClickNext);
            return;
        }
        SoundManager.Instance.PlaySound(SoundType.MUSIC_Level_Up);
        Bind<Text>("Image/Coin/TitleText").Content = $"{player.Level}";
        Image_Pvp.SetActive(WatchtowerModel.WatchtowerValid);
        Image_Allianceboss.SetActive(AllianceModel.Instance.HasLeague);
        ShowGifts(before);

        var grown = 0;
        ShowGrowth(Rect_WorldEnergy, before.pveEnergy, now.pveEnergy, ref grown);
        // The earlier capacity isn't stored, so it is the present one less the growth between the
        // two rows. With 60 now and caps of 45 and 50, the old number is 60 - 50 + 45 = 55.
        ShowGrowth(Rect_HeroBag, player.MaxHeroBagNum - now.Maxherocap + before.Maxherocap, player.MaxHeroBagNum, ref grown);
        ShowGrowth(Rect_TeamCost, before.teamCost, now.teamCost, ref grown);
        Bind<ResultStage>("Image/Stage").Show("victory", Cheerers.OfOwnTeam, []);
    }

    protected override void initUI() => Text_Level.SetI18N("player_level_up_dexc_001", PlayerModel.Instance.Level);

    /// <summary>The gifts stand in the row of the level that was left.</summary>
    void ShowGifts(ConfHuman left)
    {
        Text_Nums1.Content = $"x {left.sendGem}";
        Text_Nums2.Content = $"x {left.sendTokenNum}";
        var item = ConfItem.Get(left.sendTokenId);
        // Hides the whole second award with its amount, not just the icon, when the row names no
        // known item.
        Image_Icon2.Transform.Parent!.SceneObject.SetActive(item != null);
        if (item != null)
            Image_Icon2.SetSprite(IconType.Item, item.icon);
    }

    /// <param name="grown">Counts the rows that show; they light up one after the other.</param>
    void ShowGrowth(Transform row, int before, int now, ref int grown)
    {
        row.SceneObject.SetActive(now > before);
        if (now <= before)
            return;
        row.Bind<Text>("Text_Old").Content = before.ToString(CultureInfo.InvariantCulture);
        var text = row.Bind<Text>("Text_New");
        text.Content = now.ToString(CultureInfo.InvariantCulture);
        text.Color = Color.White;
        // The count rises only for rows that show, so a hidden row leaves no gap: the first lights
        // up after 0.25 seconds, the second after 0.5 and the third after 0.75.
        WhileOpen.After(++grown * SecondsBetweenLights, () => LightUp(text));
    }

    static void LightUp(Text text)
    {
        text.Color = CommonUtil.GetColorFromHtml("#ADFF31");
        text.GetComponent<UTweenScale>()!.Play(reset: true);
    }

    void onHandClickNext()
    {
        // Taken and cleared first, so that a second call can't run the step twice. It runs after
        // HideWindow because GoOnAfter drops its step while this window is active.
        var next = doNext;
        doNext = null;
        WindowManager.HideWindow(Id, true);
        EventHelper.Instance.Do(next);
    }
}
