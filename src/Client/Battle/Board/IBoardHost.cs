/// <summary>The battle that a played board belongs to: what the board asks it, and what the player does there.</summary>
public interface IBoardHost : IBoardBattle
{
    BattleScheduler Scheduler { get; }

    /// <summary>A <see cref="global::BattleType"/>.</summary>
    int BattleType { get; }

    /// <summary>The column of the combo table that holds for this battle.</summary>
    string ComboBRtype { get; }

    /// <summary>The battle's time has run out.</summary>
    bool BattleTimeOut { get; }

    /// <summary>The player has stopped it for a while.</summary>
    bool IsPaused => false;

    /// <summary>Skills may be cast.</summary>
    bool isSkillCom { get; }

    /// <summary>A skill or an item has changed the board, and its first step has not ended.</summary>
    bool IsUseMatchItem { get; set; }

    /// <summary>No cascade has followed that change yet.</summary>
    bool IsFirstMatchAfterUse { get; set; }

    /// <summary>The element of every hero of the team.</summary>
    IEnumerable<int> HeroElements();

    /// <summary>The board columns, 1 to 7, above which living enemies stand: each once, in enemy order.</summary>
    List<int> EnemyColumns();

    /// <summary>A legal move begins: a boss's weakness ends.</summary>
    void ResetBossWeak();

    /// <summary>Writes the player's input into the battle's record.</summary>
    void SetBattleResultEvent(int eventType, params int[] values);

    /// <summary>Casts the first skill that is ready; true only when a cast has begun.</summary>
    bool CastReadySkill(Random chance);

    /// <summary>Makes the living enemy at the position the target, or clears the target; false when no enemy lives there.</summary>
    bool ChooseTarget(int? position);

    void CastSkill(int heroPosition);

    /// <summary>Chooses the target of the next item: a hero, dead or alive, or a living enemy; false when it doesn't exist.</summary>
    bool ChooseItemTarget(bool isHero, int position);

    /// <summary>Uses a battle item on the chosen target; false when the battle has no such item or refuses it.</summary>
    bool UseItem(int id);
}
