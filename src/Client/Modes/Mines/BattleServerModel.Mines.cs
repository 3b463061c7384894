// How a duel for a mine starts.
public partial class BattleServerModel
{
    public void SCMineBattle(SCMineBattle reply)
    {
        // A reply that comes while a battle is running is dropped whole, even its error, so that
        // it can't disturb that battle.
        if (IsFighting())
            return;
        if (!reply.result)
        {
            CommonUtil.ShowMineErrorTip(reply.errorCode);
            return;
        }
        // The mine's holder as the model knows him, possibly null. His heroes stand in when the
        // reply names none, and without either the list of opponents is empty.
        var holder = MineBattleModel.Instance.mMineMatchInfo;
        var start = new BattleStart
        {
            Type = BattleType.MINE_BATTLE,
            Seed = reply.seed,
            TeamId = reply.teamId,
            Team = reply.battleTeam,
            HasFamily = reply.hasFamily,
            Opponent = holder == null ? null : AsOpponent(holder),
            Opponents = reply.enermyHeros.Count > 0 ? reply.enermyHeros : holder?.heros ?? [],
            MineSkillId = reply.skillId,
        };
        // Nothing is announced or decided unless the start is taken; the battle's token goes along
        // with it.
        if (!TryTake(start, new() { token = reply.battleToken }))
            return;
        Announce(ApplicationCMD.BeforeMineBattleUt);
        WinUnfought();
    }

    /// <summary>
    /// Copies the holder's identity for the battle. His heroes travel apart from it, in the start's
    /// Opponents.
    /// </summary>
    static DMatchInfo AsOpponent(DMineMatchInfo holder) =>
        new()
        {
            id = holder.id,
            name = holder.name,
            level = holder.level,
            medal = holder.medal,
            imageId = holder.imageId,
            avatarInfo = holder.avatarInfo,
        };
}
