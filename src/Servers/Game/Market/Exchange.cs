/*
 * Runs an operation of another domain with gems allowed to fill the gap in resources. The request
 * carries a number for the operation and a bare list of values; Do matches the two together and
 * calls the domain's own method, whose result becomes the answer's success.
 */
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
                // The answer is sent first and its success filled in afterwards, which works only
                // as long as Send keeps this very object and writes it out after the handler has
                // set the flag.
                player.Send(answer);
                answer.success = Do(player, request.funcType, request.@params.ConvertAll(value => (int)value));
            }
        );

    /// <summary>
    /// The number of values must fit the operation, or the result is false and nothing is done:
    /// Build with [3] fails, with [3, 7] it uses plot 3 and key 7. Where a list of eaten things
    /// follows, it may be empty: LevelUpTroop with [12, 40, 41] feeds 40 and 41 to troop 12, and
    /// [12] feeds it nothing. The third value of a production is ignored, and BreakUp gets the
    /// whole list.
    /// </summary>
    static bool Do(Player player, int operation, List<int> values) =>
        (operation, values) switch
        {
            (ExchangeType.Build, [var plot, var key]) => Buildings.Construct(player, plot, key, gems: true),
            (ExchangeType.Upgrade, [var building]) => Buildings.Upgrade(player, building, gems: true),
            (ExchangeType.ForgeResearch or ExchangeType.CampResearch, [var building, var formula]) => Workshops.Research(
                player,
                building,
                formula,
                gems: true
            ),
            (ExchangeType.ForgeProduction or ExchangeType.CampTraining or ExchangeType.FurnaceProduction, [var building, var formula, _]) =>
                Workshops.Produce(player, building, formula, gems: true),
            (ExchangeType.Reroll, [var kind, var parameter]) => Arena.Reroll(player, kind, parameter, gems: true),
            (ExchangeType.LevelUpTroop, [var troop, .. var eaten]) => Troops.LevelUp(player, troop, eaten, gems: true),
            (ExchangeType.LevelUpHero, [var hero, .. var eaten]) => Heroes.LevelUp(player, hero, eaten, gems: true),
            (ExchangeType.AscendHero, [var hero]) => Heroes.Ascend(player, hero, gems: true),
            (ExchangeType.BreakUpWithoutBoth or ExchangeType.BreakUpWithoutOne, _) => Heroes.BreakUp(player, values, gems: true),
            (ExchangeType.LearnTalentWithoutBoth or ExchangeType.LearnTalentWithoutOne, [var hero, var cell]) => Talents.Learn(
                player,
                hero,
                cell,
                gems: true
            ),
            (ExchangeType.LevelUpArtifact, [var artifact, .. var eaten]) => Artifacts.LevelUp(player, artifact, eaten, gems: true),
            (ExchangeType.EvolveArtifact, [var artifact, .. var eaten]) => Artifacts.Evolve(player, artifact, eaten, gems: true),
            (ExchangeType.Convert, [var building, var key]) => Buildings.ConvertForGems(player, building, key),
            _ => false,
        };
}
