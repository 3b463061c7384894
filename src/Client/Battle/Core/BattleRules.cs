/// <summary>What the rules of a battle owe to its kind. Like all rules, they read no view, no clock and no player's data.</summary>
public abstract class BattleRules
{
    /// <summary>A <see cref="BattleType"/>.</summary>
    public abstract int Type { get; }

    /// <summary>The column of the combo table.</summary>
    public abstract string ComboColumn { get; }

    /// <summary>Another player's heroes are the enemies. There is one wave, and no level.</summary>
    public virtual bool IsDuel => false;

    /// <summary>The alliance's titan is the only enemy. There is one wave, and no level.</summary>
    public virtual bool IsTitanHunt => false;

    /// <summary>The enemies' wounds last until the next attack, and this one can't be made again.</summary>
    public virtual bool KeepsWounds => false;

    /// <summary>Time and health count towards a score.</summary>
    public virtual bool IsScored => false;

    /// <summary>The level's start skills strike every wave, and not only the first.</summary>
    public virtual bool StartsEachWave => false;

    /// <summary>The constants with the turns after which all damage rises, and by how much each turn.</summary>
    public virtual (string Turns, string Rise)? RisingDamage => null;

    public bool HasLevel => !IsDuel && !IsTitanHunt;

    /// <summary>Null for a <see cref="BattleType"/> that the game doesn't know.</summary>
    public static BattleRules? Of(int battleType) => BattleKinds.Of(battleType);

    /// <summary>Null without a row.</summary>
    public virtual CommonLevelInfo? LevelInfo(int levelId) => null;

    public virtual LevelSkills SkillsOf(int levelId) => default;

    /// <summary>Sets the field up.</summary>
    public virtual BattleModel Begin(BattleManager battle) => battle.start();

    /// <summary>Sets how often each colour falls.</summary>
    /// <param name="heroes">How many heroes each element has.</param>
    public virtual void WeighColours(int[] heroes) { }
}
