/// <summary>What fighters, skills and impacts ask of the battle that they are in, whoever drives it.</summary>
public interface IBattle
{
    BattleScheduler Scheduler { get; }

    /// <summary>Null while nobody watches.</summary>
    IBattleView? View { get; }

    /// <summary>The field and its rules; null in a battle that has rules of its own.</summary>
    BattleModel? battleInfo { get; }

    /// <summary>A <see cref="BattleType"/>.</summary>
    int currentBattleType { get; }

    /// <summary>The living and the dead of one side, in its order.</summary>
    IEnumerable<BattleHuman> Side(bool enemies);

    /// <summary>False in the player's turn and the heroes' attacks, true from their end to the next turn.</summary>
    bool RoundType { get; }

    /// <summary>The runs of the board's current move.</summary>
    int ComboNum { get; }

    /// <summary>The hit points with which the titan enters.</summary>
    long TitanStartHp { get; }

    /// <summary>The factor by which a long duel raises all damage.</summary>
    float GetPvpExtraDamage();

    /// <summary>Decides how the battle goes on: victory, next wave, defeat or a new turn.</summary>
    void endRound();

    /// <summary>Everybody without hit points dies by the rules; the deaths are shown later.</summary>
    void CheckHunmanKill();

    /// <summary>Resolves the realm skills that are due, and appends the actions that show them.</summary>
    void CheckRealmSkill(List<Action> shows);

    /// <summary>Takes back the realm buffs of a dying fighter; the action shows it.</summary>
    Action? CheckRealMSkill2_ClearBuff(BattleHuman dying);

    void MinionSkillAttack(BattleMinionData minionData, Action? callBackAction);

    /// <summary>Mixes the board; the action shows it and lets the board go on. Null before the board exists.</summary>
    Action? ResetMatch3();

    /// <summary>Gives five tiles a colour; the action shows it and lets the board go on. Null before the board exists.</summary>
    Action? RandomMatchItemColor(int colour);
}
