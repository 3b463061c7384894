// How an attack on the titan starts.
public partial class BattleServerModel
{
    public int TitanLevelId { get; private set; }

    public int TitanBattlefield { get; private set; }

    /// <summary>
    /// Builds the start of the battle and the first part of its result from the reply, and
    /// announces the battle once TryTake has accepted them.
    /// </summary>
    public void SCLeagueBossBattle(SCLeagueBossBattle reply)
    {
        // A reply that comes during a fight is dropped without a tip or an announcement, so it
        // can't disturb the running battle.
        if (IsFighting())
            return;
        if (!reply.result)
        {
            AllianceNotificationModel.Instance.ShowErrorTip(RefusalOf(reply.errorCode));
            AnnounceRefusal();
            return;
        }
        var titan = ConfAllianceBoss.Get(reply.bossId);
        var level = ConfLevelData.Get(titan?.LevelDataId ?? 0);
        // The titan fights alone: one monster in one wave. Its number comes from the level's row
        // and falls back to 0 where a row is missing.
        var monster = new DBattleMonster { sn = level?.boss1 ?? 0, roundRemain = 1 };
        // The titan's health comes from the reply and not from its monster's row, so the battle
        // starts with what the server states.
        var start = new BattleStart
        {
            Type = BattleType.ALLIANCE_TITAN,
            Seed = reply.seed,
            TeamId = reply.teamId,
            Team = reply.battleTeam,
            HasFamily = reply.hasFamily,
            Waves =
            [
                new()
                {
                    wave = 1,
                    arraySn = level?.endArray ?? 0,
                    monsters = [monster],
                },
            ],
            TitanHp = reply.bossHp,
        };
        var record = new DBattleResult
        {
            token = reply.battleToken,
            bossId = reply.bossId,
            bossTime = reply.bossTime,
        };
        if (!TryTake(start, record))
            return;
        // Written only after TryTake, so a start that isn't taken leaves the values of the battle
        // before. They are set ahead of Announce, so listeners already find the new ones.
        TitanLevelId = titan!.LevelDataId;
        TitanBattlefield = titan.battlefield;
        EditTeamNewModel.Instance.LastTitanAttackTeamId = reply.teamId;
        Announce(ApplicationCMD.ALLIANCE_BOSS_BATTLE);
    }

    /// <summary>
    /// The numbers of codes and errors don't run in parallel: NotAMember leads to TitanError4, and
    /// each code without a case of its own to TitanError3.
    /// </summary>
    static AllianceError RefusalOf(int errorCode) =>
        errorCode switch
        {
            TitanRefusal.NoTitan => AllianceError.TitanError1,
            TitanRefusal.AnotherTitan => AllianceError.TitanError2,
            TitanRefusal.NotAMember => AllianceError.TitanError4,
            _ => AllianceError.TitanError3,
        };
}
