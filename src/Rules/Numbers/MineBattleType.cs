/// <summary>Why another player is fought in the mine war.</summary>
public enum MineBattleType
{
    Mine = 1,

    /// <summary>A revenge for a lost defence.</summary>
    MineLog,
}
