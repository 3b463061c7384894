/// <summary>Celebrates a troop's level-up.</summary>
public class Window_TroopAnimationScript : CelebrationWindow
{
    /// <summary>
    /// The troop that has grown travels in HeroData, and those used up in HeroLevelEats. As with
    /// heroes, only the list that fits the animation type is read.
    /// </summary>
    public readonly record struct Param(
        TroopData HeroData,
        List<TroopData>? HeroLevelEats,
        List<ReqBaseData>? ReqBaseDatas,
        OpenHeroAnimationType OpenHeroAnimationType,
        Action? CallBack
    );

    SummonTroopColorControl troopColor = null!;

    protected override IEnumerable<Sprite?> Tokens =>
        param.OpenHeroAnimationType == OpenHeroAnimationType.HeroAscended
            ? IconsOf(param.ReqBaseDatas)
            : (param.HeroLevelEats ?? []).Select(PictureOf);

    protected override int Relation => param.HeroData.ConfTroops.relation;

    protected override Action? CallBack => param.CallBack;

    Param param => DataAs<Param>();

    public static void Open(Param param) => WindowManager.ShowWindow(WindowType.Window_TroopAnimation, param);

    protected override void bindingData()
    {
        base.bindingData();
        troopColor = Bind<SummonTroopColorControl>("RectPos/PosObj");
    }

    /// <summary>
    /// Sets the picture and tests it in one step. A null picture ends the show before its first
    /// clip, and the callback still runs.
    /// </summary>
    protected override bool ShowGrown() => (troopColor.TroopImage!.Sprite = PictureOf(param.HeroData)) != null;

    protected override void PlayClip(string ending, Action then) => troopColor.PlayAnimation(then, "TroopAscendAnim" + ending);

    protected override void OnClose()
    {
        base.OnClose();
        // Follows the base method, so the running steps are already stopped when the tutorial
        // moves on.
        ReportFinish();
    }

    /// <summary>
    /// Serves both the troop on the stage and the pieces that fly into it.
    /// </summary>
    static Sprite? PictureOf(TroopData troop) => AssetManager.Instance.LoadSpriteItem(IconType.TroopsIcon, troop.ConfTroops.card);
}
