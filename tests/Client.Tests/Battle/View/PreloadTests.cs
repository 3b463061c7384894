/*
 * Checks that a battle's assets can be collected and loaded before it starts. One test gathers
 * what all heroes, talents, monsters and skills need and loads it in one go; the other follows the
 * callback of the real preload. Loading advances only with the clock, so both wait through
 * RunUntil.
 */
using BattleServerTeamData;
using Orvex.Engine;
using Orvex.UI;

public sealed class PreloadTests : ShippedContentTest
{
    /// <summary>Names that code puts together escape the content's own check.</summary>
    [Fact]
    public void Whatever_a_hero_a_talent_a_monster_or_an_item_brings_into_a_battle_can_be_loaded()
    {
        var assets = new BattleAssets();
        ConfSkill.array.ForEach(skill => assets.addSkillEffect(skill.sn));
        assets.ReadPvpEnemyRes(ConfHero.array.Select(static row => Starts.Opposing(Starts.Hero(row.sn, 1))));
        // Each talent goes on a hero of its own, so that every grid's effects are collected
        // whatever the others are.
        foreach (var grid in ConfTalentGrid.array)
        {
            var student = Starts.Hero(ConfHero.array[0].sn, 1);
            student.talentsList = [grid.sn];
            assets.ReadPvpEnemyRes([Starts.Opposing(student)]);
        }
        assets.BattleMonsterList.UnionWith(ConfMonster.array.Select(static row => row.model));
        var load = new ProgressItem_LoadAssetsAsync(assets.GetNeedLoadAssetsItems(), null);
        load.Start(autoDispose: false);
        RunUntil(() => load.Progress == 1);

        Assert.Empty(load.failedFileNames);
        Assert.Contains("effect_talentAnimation9", assets.SkillParticalDic.Keys);
        Assert.All(ConfBattleMap.array, static map => Assert.True(Enum.TryParse<IconType>(map.groundMap, out _), map.groundMap));
    }

    [Fact]
    public void A_preload_ends_once_with_its_pools_made_and_a_stopped_one_never()
    {
        var ends = new List<bool>();
        BattleServerModel.Instance.Take(Starts.OfType(BattleType.STAGE_LEVEL, new Random(1)));
        var start = BattleServerModel.Instance.Start!;
        BattleTeamModel.Instance.Init(start.Team!);
        BattlePreLoadRes.preLoadRes(1, start.LevelId, null, null, ends.Add, checkAsset: false);
        // Stopped before the clock has moved, so the callback must stay silent even after two
        // seconds.
        BattlePreLoadRes.StopLoad();
        Run(2);
        Assert.Empty(ends);

        BattlePreLoadRes.preLoadRes(1, start.LevelId, null, null, ends.Add, checkAsset: false);
        RunUntil(() => ends.Count > 0);
        // One more run after the callback would reveal a second call, which the list would show as
        // a second entry.
        Run();
        Assert.Equal([true], ends);
        Assert.True(PoolManager.SingleTon.IsHasPool(ConfMonster.Get(start.Waves[0].monsters[0].sn)!.model));
    }

    static void RunUntil(Func<bool> isSo)
    {
        // Gives up after 600 steps of 0.1, a minute of game time, without failing; the asserts
        // that follow must notice.
        for (var waited = 0; waited < 600 && !isSo(); waited++)
            Run(0.1f);
    }
}
