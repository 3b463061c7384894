using msg;
using Orvex.UI;

public class LevelStartTests : ClientTest
{
    [Theory]
    [InlineData(BattleType.STAGE_LEVEL, ApplicationCMD.BEFORE_BATTLEUT)]
    [InlineData(BattleType.QUEST_ACTIVITY_LEVEL, ApplicationCMD.QUEST_BATTLE)]
    [InlineData(BattleType.QUEST_MONTH_RACE, ApplicationCMD.BATTLE_READY)]
    [InlineData(BattleType.QUEST_BABYLONTOWER, ApplicationCMD.QUEST_BATTLE)]
    [InlineData(BattleType.NEWBIE_BATTLE, ApplicationCMD.NEWBIE_BATTLE)]
    public void An_answer_without_its_level_starts_nothing_and_changes_nothing(int type, string announcement)
    {
        BattleServerModel.Clear();
        var model = BattleServerModel.Instance;
        var starts = 0;
        void Count() => starts++;
        NotificationManager.Instance.Add(announcement, Count);

        Answer(type, "first", -5, [new() { wave = 1, arraySn = 3 }, new() { wave = 2, arraySn = 7 }]);
        Answer(type, "second", 9, waves: null);
        NotificationManager.Instance.Remove(announcement, Count);

        Assert.Equal((1, "first", -5L), (starts, model.battleToken, RandomBattle.RandomSeed));
        Assert.Equal((type, "first", -5), (model.dBattleResult!.battleType, model.dBattleResult.token, model.dBattleResult.seed));
        Assert.Equal([3, 7], model.dBattleResult.waves.Select(wave => wave.arraySn));
        Assert.Equal(7, model.GetBattleRoundInfo(2)!.arraySn);
    }

    static void Answer(int type, string token, int seed, List<DBattleRoundInfo>? waves)
    {
        var model = BattleServerModel.Instance;
        var level = waves == null ? null : new DStageLevelActivityBattle { roundInfo = waves };
        switch (type)
        {
            case BattleType.STAGE_LEVEL:
                model.SCStageLevelBattle(
                    new()
                    {
                        result = true,
                        battleToken = token,
                        seed = seed,
                        info = waves == null ? null : new() { roundInfo = waves },
                    }
                );
                break;
            case BattleType.QUEST_ACTIVITY_LEVEL:
                model.SCStageLevelActivityBattle(
                    new()
                    {
                        result = true,
                        battleToken = token,
                        seed = seed,
                        info = level,
                    }
                );
                break;
            case BattleType.QUEST_MONTH_RACE:
                model.SCMonthBattle(
                    new()
                    {
                        result = true,
                        battleToken = token,
                        seed = seed,
                        info = level,
                    }
                );
                break;
            case BattleType.QUEST_BABYLONTOWER:
                model.SCBabylonTowerBattle(
                    new()
                    {
                        result = true,
                        battleToken = token,
                        seed = seed,
                        info = level,
                    }
                );
                break;
            default:
                model.SCNewBieActivityBattle(
                    new()
                    {
                        result = true,
                        battleToken = token,
                        seed = seed,
                        info = level,
                    }
                );
                break;
        }
    }
}
