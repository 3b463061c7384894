namespace Kettlehelm.Servers.Tests.Support;

/// <summary>What a battle's record says of the player's moves.</summary>
internal static class Moves
{
    private const int UseItem = 4;

    /// <summary>A wave in which these items were used, one after the other.</summary>
    public static DBattleResultWave Using(params int[] items) =>
        new() { events = [.. items.Select(item => new DBattleResultEvent { eventType = UseItem, @params = { item, 1, 1 } })] };
}
