/// <summary>An alliance as a war shows it.</summary>
/// <param name="Energy">The attacks that its fighters have left.</param>
public sealed record WarParty(long Id, string Name, int IconBgId, int IconId, int Point, int Energy = 0)
{
    public static readonly WarParty None = new(0, "", 0, 0, 0);

    public static WarParty Of(DLeagueWarRewardInfo result) =>
        new(result.leagueId, result.name, result.bannerBackgroud, result.banner, result.point, result.energy);
}
