namespace Kettlehelm.Servers.Game;

/// <summary>What an alliance may say of itself.</summary>
static class AllianceForm
{
    public static bool IsName(string name) => Limits.IsAllianceName(name) && WordFilter.Allows(name);

    public static bool IsDescription(string text) => Limits.IsDescription(text) && WordFilter.Allows(text.Replace('\n', ' '));

    public static bool IsNotice(string text) => Limits.IsNotice(text) && WordFilter.Allows(text.Replace('\n', ' '));

    /// <summary>
    /// Turns what the form's pickers don't offer into their first choice. Everybody's windows draw it, and no refusal has words for it.
    /// </summary>
    public static void Tidy(DLeagueInfo settings)
    {
        var trophies = ConfConstants.Ints("ALLIANCE_CUP_SECTION");
        settings.requiredTrophies = Math.Clamp(settings.requiredTrophies, trophies[0], trophies[1]);
        settings.bannerBackgroud = Offered(settings.bannerBackgroud, BannerPart.Cloth);
        settings.banner = Offered(settings.banner, BannerPart.Sign);
        settings.language = (ConfAllianceLanguage.Get(settings.language) ?? ConfAllianceLanguage.array.FirstOrDefault())?.sn ?? 0;
    }

    static int Offered(int flag, int part) =>
        ConfAllianceFlag.Get(flag)?.type == part ? flag : ConfAllianceFlag.array.Find(row => row.type == part)?.sn ?? 0;
}
