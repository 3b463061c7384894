/// <summary>A task of the pass, and how far the player has come with it.</summary>
public class BattlepassQuestInfo
{
    public DActivityBattlepassQuestConf Conf { get; set; } = new();

    public int Process { get; set; }

    /// <summary>0 until its points have been claimed.</summary>
    public int Flag { get; set; }

    public bool IsReached => Process >= Conf.objectiveValue;

    public bool CanClaim => IsReached && Flag == 0;
}
