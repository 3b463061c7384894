namespace Kettlehelm.Servers.Game;

/// <summary>Does what another request would do, and lets gems pay for the food or iron that is missing.</summary>
sealed class Exchange : Domain
{
    public Exchange() =>
        On<CSExchangeFunc>(
            (player, request) =>
            {
                // It goes out before what the operation itself answers.
                var answer = new SCExchangeResourcesResult { funcType = request.funcType };
                player.Send(answer);
                answer.success = Do(player, request.funcType, request.@params.ConvertAll(value => (int)value));
            }
        );

    static bool Do(Player player, int operation, List<int> values) =>
        (operation, values) switch
        {
            (1, [var plot, var key]) => Buildings.Construct(player, plot, key, gems: true),
            (2, [var building]) => Buildings.Upgrade(player, building, gems: true),
            (3 or 5, [var building, var formula]) => Workshops.Research(player, building, formula, gems: true),
            (4 or 6 or 16, [var building, var formula, _]) => Workshops.Produce(player, building, formula, gems: true),
            (7, [var kind, var parameter]) => Arena.Reroll(player, kind, parameter, gems: true),
            (8, [var troop, .. var eaten]) => Troops.LevelUp(player, troop, eaten, gems: true),
            (9, [var hero, .. var eaten]) => Heroes.LevelUp(player, hero, eaten, gems: true),
            (10, [var hero]) => Heroes.Ascend(player, hero, gems: true),
            (11 or 12, _) => Heroes.BreakUp(player, values, gems: true),
            (13 or 14, [var hero, var cell]) => Talents.Learn(player, hero, cell, gems: true),
            (17, [var artifact, .. var eaten]) => Artifacts.LevelUp(player, artifact, eaten, gems: true),
            (18, [var artifact, .. var eaten]) => Artifacts.Evolve(player, artifact, eaten, gems: true),
            (19, [var building, var key]) => Buildings.ConvertForGems(player, building, key),
            _ => false,
        };
}
