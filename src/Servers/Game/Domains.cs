using Kettlehelm.Servers.Chat;
using Kettlehelm.Servers.Web;
using Microsoft.Extensions.Logging;

namespace Kettlehelm.Servers.Game;

static class Domains
{
    /// <summary>Every domain, in the order in which a client learns of them after a login.</summary>
    /// <param name="address">Where the servers' web pages are.</param>
    public static Domain[] All(ServerSettings settings, Func<string> address, ILogger log)
    {
        var features = Features(settings, address, log);

        // The list of events replaces all that a client knows of them, so it goes before what each mode adds.
        // Offers name their packages, so those go first too.
        return
        [
            new EventCalendar(features.OfType<EventMode>()),
            new Checkout(features.OfType<Seller>(), () => address() + Payments.Path),
            .. features,
            new Battles(features.OfType<BattleMode>()),
        ];
    }

    static Domain[] Features(ServerSettings settings, Func<string> address, ILogger log) =>
        [
            new GameSystem(settings.HasTutorial),
            new Announcements(),
            new Topics(),
            new Population(),
            new Tutorial(),
            new Profile(),
            new Energies(),
            new Items(),
            new Heroes(),
            new Troops(),
            new Artifacts(),
            new Talents(),
            new Teams(),
            new Campaign(),
            new WardenRaids(),
            new Arena(),
            new Rankings(),
            new EventLevels(),
            new BeginnerQuests(),
            new MonthlyRace(),
            new RaceRankings(),
            new Tower(),
            new TowerRankings(),
            new Buildings(),
            new Workshops(),
            new Mines(),
            new MineLists(),
            new MineWar(),
            new MineRanking(),
            new Missions(),
            new ChapterTasks(),
            new BoxMissions(),
            new Summons(),
            new Dispatch(),
            new Shop(),
            new VipCards(),
            new Gifts(),
            new GiftBags(),
            new AvatarShop(),
            new GiftCodes(settings.DataFolder, log),
            new Exchange(),
            new SignIn(),
            new Tarot(),
            new BattlePass(),
            new CalendarGifts(),
            new CustomPackages(),
            new Adverts(),
            new Invitations(),
            new ChatReports(),
            new Rating(),
            new WardenMates(),
            new WardenGuests(),
            new Alliances(),
            new AllianceOffice(),
            new Titans(),
            new Wars(),
            new WarAttacks(),
            new Rescue(),
            new Letters(address),
            new Mails(),
        ];
}
