namespace Kettlehelm.Servers.Game;

/// <summary>
/// The first tutorial. The client plays it by itself, with battles and results that it gets from here at once; the server
/// takes over when it is done.
/// </summary>
sealed class Tutorial : Domain
{
    public Tutorial()
    {
        On<CSNewPlayerBattle>(
            (player, _) =>
            {
                var levels = Levels();
                player.Send(new SCNewPlayerBattle { info = levels.ConvertAll(Campaign.Describe), results = levels.ConvertAll(Result) });
            }
        );
        On<CSComleteNewGuide>(Complete);
    }

    static List<ConfLevelInfo> Levels() =>
        ConfGuidePlayerData.array.Select(step => ConfLevelInfo.Get(step.missionId)).OfType<ConfLevelInfo>().Distinct().ToList();

    static SCBattleResult Result(ConfLevelInfo level) =>
        new()
        {
            result = true,
            win = true,
            battleType = (int)BattleType.Campaign,
            targetId = level.sn,
            dropInfo = Rewards.Roll(level.firstDropID > 0 ? level.firstDropID : level.dropID),
        };

    static void Complete(Player player, CSComleteNewGuide request)
    {
        var record = player.Get<History>().Record;
        if (!record.finishOfflineGuide)
        {
            record.finishOfflineGuide = true;
            if (Profile.IsGoodName(request.name))
                player.Human.name = request.name.Trim();
            if (record.buyAvatar.Exists(avatar => avatar.avatarSn == request.avatarSn) || ConfHeadPhoto.Get(request.avatarSn)?.ownType == 1)
                player.Human.imageId = request.avatarSn;
            foreach (var level in Levels())
                Campaign.Pass(player, level.sn, withRewards: false);
            // The client frees all areas when it hears that the lesson is over.
            player.SendAfterUpdates(HomeAreas.Free(player));
        }
        player.Send(new SCComleteNewGuide { result = true });
    }
}
