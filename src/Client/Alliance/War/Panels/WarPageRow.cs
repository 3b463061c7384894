/// <summary>What the war's page shows below the chest. Before a war and during one it has the switch for fighting in the next.</summary>
public abstract class WarPageRow : Follower
{
    public Toggle Toggle_ParticipateInWars = null!;
    public GameButton GameButton_ParticipateInWars = null!;

    protected static AllianceModel Model => AllianceModel.Instance;

    /// <summary>
    /// Overrides fill their own parts first and call this last. It puts the switch back to what the
    /// record says, whatever a tap has set in the meantime.
    /// </summary>
    public virtual void SetData(AllianceWarInfo war)
    {
        Toggle_ParticipateInWars.IsOn = war.JoinWar;
        SetEndTime(war);
    }

    protected abstract void SetEndTime(AllianceWarInfo war);

    /// <summary>
    /// An override has to call this, or the switch's button stays without its handler.
    /// </summary>
    protected override void OnCreate() => AllianceModel.OnWarTap(GameButton_ParticipateInWars, OnParticipateClick);

    /// <summary>
    /// Reads the war anew at each tick, so the time follows a changed EndTime without another
    /// SetData.
    /// </summary>
    protected override void Follow(Subscriptions whileShown) => whileShown.CountDown(() => SetEndTime(Model.War));

    /// <summary>
    /// Joining happens at once, leaving only after a confirmation. Until YesAc runs the switch
    /// stays on, so declining needs no undoing.
    /// </summary>
    void OnParticipateClick()
    {
        if (!Toggle_ParticipateInWars.IsOn)
        {
            Participate(true);
            return;
        }
        WindowManager.ShowWindow(
            WindowType.Window_RedTwiceNotarize,
            new Window_RedTwiceNotarizeScript.Param
            {
                TitleID = TextOf("alliance_war_out_tips_title"),
                InfoID = TextOf("alliance_war_out_tips_desc_001"),
                YesID = TextOf("alliance_war_out_tips_btn"),
                NoID = TextOf("UI_Window_TwiceNotarize_04"),
                YesAc = () => Participate(false),
            }
        );
    }

    void Participate(bool joins)
    {
        Toggle_ParticipateInWars.IsOn = joins;
        Model.CSSetJoinWar(joins);
    }
}
