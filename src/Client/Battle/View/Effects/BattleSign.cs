/// <summary>What <see cref="ApplicationCMD.SHOW_BATTLE_VorD"/> announces.</summary>
public static class BattleSign
{
    public const int Lost = 0;
    public const int Won = 1;
    public const int Gone = 2;
}
