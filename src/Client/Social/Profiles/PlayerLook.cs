/// <summary>What others see of a player.</summary>
/// <param name="AvatarInfo">The portrait's frame and pin, packed.</param>
/// <param name="Level">0 where it isn't known.</param>
public sealed record PlayerLook(string? Name, int ImageId, long AvatarInfo, int Medals, int Level = 0)
{
    /// <summary>Empty without an alliance.</summary>
    public string? Alliance { get; init; }

    /// <summary>0 without one.</summary>
    public int GlobalRank { get; init; }

    public static PlayerLook Of(IPortrait player) =>
        new(player.name, player.imageId, player.avatarInfo, player.medal, player.level) { Alliance = player.leagueName };

    public static PlayerLook Own
    {
        get
        {
            var player = PlayerModel.Instance;
            var alliances = AllianceModel.Instance;
            return new(player.Name, player.ImageId, PlayerAvatarModel.Instance.AvatarInfo, player.MedalNum, player.Level)
            {
                Alliance = alliances.HasLeague ? alliances.MyAllianceInfo?.Name : null,
                GlobalRank = player.globalRank,
            };
        }
    }
}
