/*
 * Checks that a level starts from a complete server answer and that a later, unusable one leaves
 * the running start alone. For each battle type the test sends one good answer and then five with
 * a missing or unknown part, through the handler that Answer picks for the type. A counter on the
 * type's announcement shows how often a battle was started, and the token, seed and waves in
 * BattleServerModel show which answer was kept.
 */
using msg;
using Orvex.UI;

public class LevelStartTests : GameTest
{
    static DBattleTeam Team => new() { battleHero = [Starts.Hero(ConfHero.array[0].sn, 1)] };

    [Theory]
    [InlineData(BattleType.STAGE_LEVEL, ApplicationCMD.BEFORE_BATTLEUT)]
    [InlineData(BattleType.QUEST_ACTIVITY_LEVEL, ApplicationCMD.QUEST_BATTLE)]
    [InlineData(BattleType.QUEST_MONTH_RACE, ApplicationCMD.BATTLE_READY)]
    [InlineData(BattleType.QUEST_BABYLONTOWER, ApplicationCMD.QUEST_BATTLE)]
    [InlineData(BattleType.NEWBIE_BATTLE, ApplicationCMD.NEWBIE_BATTLE)]
    public void An_answer_that_cannot_be_played_starts_nothing_and_changes_nothing(int type, string announcement)
    {
        // The model is a shared instance, so it is cleared before the reference is taken;
        // otherwise state from another test could pass for the first answer's.
        BattleServerModel.Clear();
        var model = BattleServerModel.Instance;
        var starts = 0;
        void Count() => starts++;
        NotificationManager.Instance.Add(announcement, Count);

        var levelId = type == BattleType.STAGE_LEVEL ? 10105 : ConfActiveInfo.array[0].sn;
        var waves = Starts.Level(type, levelId, Team).Waves.ToList();
        // The only playable answer. The later ones carry another token and the seed 9, so a partly
        // applied answer would show in the comparisons below.
        Answer(type, "first", -5, levelId, waves);
        Answer(type, "no level", 9, levelId, waves: null);
        // One wave fewer than the level has, although each wave in it is valid.
        Answer(type, "a wave short", 9, levelId, waves[..^1]);
        Answer(type, "unknown level", 9, -1, waves);
        // The waves are rebuilt with a monster of -1, and below with a formation of -1, keeping
        // the rest valid so that a single fault must suffice for the refusal.
        Answer(type, "unknown monster", 9, levelId, waves.ConvertAll(wave => Starts.Wave(wave.wave, wave.arraySn, -1)));
        Answer(type, "unknown formation", 9, levelId, waves.ConvertAll(wave => Starts.Wave(wave.wave, -1, wave.monsters[0].sn)));
        // The manager is shared as well, so without this the counter would stay registered after
        // the test.
        NotificationManager.Instance.Remove(announcement, Count);

        Assert.Equal((1, "first", -5L), (starts, model.battleToken, RandomBattle.RandomSeed));
        Assert.Equal((type, "first", -5), (model.dBattleResult!.battleType, model.dBattleResult.token, model.dBattleResult.seed));
        Assert.Equal(waves.Select(wave => wave.arraySn), model.dBattleResult.waves.Select(wave => wave.arraySn));
        // Round numbers start at 1, so the count of waves names the last one.
        Assert.Same(waves[^1], model.GetBattleRoundInfo(waves.Count));
        Assert.True(model.HasFamily);
    }

    static void Answer(int type, string token, int seed, int levelId, List<DBattleRoundInfo>? waves)
    {
        var model = BattleServerModel.Instance;
        // Null waves leave out the whole info object, not just its list. The result flag stays
        // true throughout, so a refusal can come only from the content.
        var level = waves == null ? null : new DStageLevelActivityBattle { levelId = levelId, roundInfo = waves };
        switch (type)
        {
            case BattleType.STAGE_LEVEL:
                model.SCStageLevelBattle(
                    new()
                    {
                        result = true,
                        battleToken = token,
                        seed = seed,
                        battleTeam = Team,
                        hasFamily = true,
                        info = waves == null ? null : new() { levelId = levelId, roundInfo = waves },
                    }
                );
                break;
            case BattleType.QUEST_ACTIVITY_LEVEL:
                model.SCStageLevelActivityBattle(Start<SCStageLevelActivityBattle>());
                break;
            case BattleType.QUEST_MONTH_RACE:
                model.SCMonthBattle(Start<SCMonthBattle>());
                break;
            case BattleType.QUEST_BABYLONTOWER:
                model.SCBabylonTowerBattle(Start<SCBabelBattleStart>());
                break;
            default:
                model.SCNewBieActivityBattle(Start<SCBeginnerQuestBattle>());
                break;
        }

        // The event messages share IEventStart, so one generic function fills them all; the stage
        // message has its own info type and is built separately above.
        T Start<T>()
            where T : IEventStart, new() =>
            new()
            {
                result = true,
                battleToken = token,
                seed = seed,
                battleTeam = Team,
                hasFamily = true,
                info = level,
            };
    }
}
