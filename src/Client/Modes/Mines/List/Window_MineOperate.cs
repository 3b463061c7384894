/// <summary>The two buttons over a mine that was tapped: attack it, or look at who defends it.</summary>
public class Window_MineOperate : BoundWindow
{
    /// <param name="target">The mine's place on its page, which the buttons follow.</param>
    public readonly record struct Param(Transform target, DMineInfo mineInfo);

    Transform container = null!;

    static MineBattleModel Mines => MineBattleModel.Instance;

    Param param => DataAs<Param>();

    public static void Open(Param param) => WindowManager.ShowWindow(WindowType.Window_MineOperate, param);

    protected override void bindingData()
    {
        container = Bind<Transform>("Container");
        BindButton("Container/GameButton_Attack", OnAttackClick);
        BindButton("Container/GameButton_Info", OnInfoClick);
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        // The page can slide while the pop-up is open, so its place is copied from the mine in
        // each frame.
        WhileOpen.EachFrame(StayOnMine);
        WhileOpen.CloseWhenMineIsTaken(Id);
    }

    /// <summary>
    /// Places the buttons at once, before the first frame's update.
    /// </summary>
    protected override void initUI() => StayOnMine();

    protected override void OnClose()
    {
        base.OnClose();
        Dispose();
    }

    void StayOnMine()
    {
        if (param.target != null)
            container.Position = param.target.Position;
    }

    static void OnAttackClick()
    {
        // The mine comes from the model, where ClickMine put it, and not from param. With no mine
        // or no template for it, the tap does nothing.
        if (MineActivity.ForbidsAttack() || Mines.mCurClickMine is not { } mine || ConfMineTemplate.Get(mine.mineSn) is not { } kind)
            return;
        // The first reason that fits is the one told: the player's own mine that is also locked
        // reports the lock. The template's isAttackable counts only against players; a mine held
        // by an NPC passes even when it is 0.
        if (mine.isLock)
            Dialogs.Toast("UI_Windows_Minewar_msg_locked");
        else if (!mine.isNpc && kind.isAttackable == 0)
            Dialogs.Toast("UI_Windows_Minewar_msghint_protected");
        else if (mine.targetId == PlayerModel.Instance.ID)
            Dialogs.Toast("UI_Windows_Minewar_msghint_myself");
        else
            Window_MineReadyToBattleScript.Attack(mine);
    }

    /// <summary>
    /// Hands on the mine's id alone, not the DMineInfo that this window was opened with.
    /// </summary>
    void OnInfoClick() => Window_MineTeamInfo.Open(new(param.mineInfo.mineId));
}
