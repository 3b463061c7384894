/*
 * Sets up new accounts and answers the client's requests about name, portrait, settings and guide
 * steps. Rename, ChangePortrait and SaveClientSettings check first, change only what passes and
 * reply with the result either way; ChangeSettings and NoteGuide send no reply of their own.
 * Describe builds the view of a player that Show sends to others. ShortId and IdOf turn ids into
 * six-character texts and back, and Invitations reads such texts as invitation codes.
 */
namespace Kettlehelm.Servers.Game;

/// <summary>Name, portrait, settings and what others see of a player.</summary>
sealed class Profile : Domain
{
    /// <summary>
    /// 32 characters, without I, O, 0 and 1. Six of them give 32^6 = 2^30 texts, exactly the range
    /// of Shuffled, so another alphabet size or length breaks the way back.
    /// </summary>
    const string ShortIdCharacters = "ABCDEFGHJKLMNPQRSTUVWXYZ23456789";
    const int ShortIdLength = 6;

    /// <summary>
    /// An odd factor only shuffles the ids below a power of two, so no two players share a text. The other one undoes it.
    /// </summary>
    const long Shuffle = 0x2545F491;
    /// <summary>
    /// The inverse of Shuffle modulo 2^30: their product leaves 1 there. Both must change together,
    /// and texts already given out would then lead to other ids.
    /// </summary>
    const long Unshuffle = 0x1444C71;
    const long Shuffled = (1L << 30) - 1;

    public Profile()
    {
        On<CSChangeName>(Rename);
        On<CSChangeAvatar>(ChangePortrait);
        On<CSSetConfig>(ChangeSettings);
        On<CSSaveClientSet>(SaveClientSettings);
        On<CSSetGuide>(NoteGuide);
        On<CSGetPlayerInfo>((player, request) => Show(player, request.humanId, request.teamId));
        On<CSGetBabelRankHumanInfo>((player, request) => Show(player, request.humanId, Teams.ForTower));
        On<CSPushToken>((_, _) => { });
        On<CSRewardRecord>((player, _) => player.Send(new SCRewardRecord { DRewardRecord = player.Get<RewardState>().Records }));
    }

    /// <summary>What everybody begins with.</summary>
    public static readonly Dictionary<int, int> FirstGoods = new()
    {
        [GameResourceID.GEM] = 200,
        [GameResourceID.FOOD] = 2000,
        [GameResourceID.IRON] = 2000,
        [GameResourceID.HUMAN] = 10,
    };

    public override void Create(Player player)
    {
        var human = player.Human;
        // The language comes from the player's settings, so StartIn has to run before this;
        // without settings the name is English.
        human.name = FirstName(player, Texts.LanguageOf(player));
        human.shrotId = ShortId(player.Id);
        human.imageId = AvatarRules.FirstPortrait;
        human.avatarInfo = (long)AvatarRules.FirstBackground << 32;
        human.level = 1;
        human.freeCnTimes = ConfConstants.Int("PLAYER_NAME_CHANGE_FREE");
        human.timeCreate = player.World.Now;
        foreach (var (resource, amount) in FirstGoods)
            human.Change(resource, amount);

        var record = player.Get<HistoryState>().Record;
        record.buyAvatar.Add(new DBuyAvatar { avatarSn = AvatarRules.FirstPortrait, ownTime = player.World.Now });
        record.rewardVideoDailyLimit = 20;
        record.rewardVideoIntervalTime = 60;
    }

    public override void Enter(Player player)
    {
        player.Send(new SCHumanRecordInit { humanRecord = player.Get<HistoryState>().Record });
        player.Session!.Bans = Bans.Of(player.World, player.Id);
        player.Send(new SCHumanBaninfoUpdate { baninfos = player.Session.Bans });
    }

    /// <summary>A new player begins in the language of their machine, if the game offers it.</summary>
    public static void StartIn(Player player, string? language)
    {
        // A language that is in the table but not open falls back to "en", just like an unknown
        // one.
        var offered = ConfGameLanguage.array.Find(row => row.serverId == language && row.isOpen == 1);
        player.Human.settings = new DSettingInfo
        {
            lang = offered?.serverId ?? "en",
            music = true,
            sound = true,
            push = true,
        };
    }

    /// <summary>Whether a player may be called that.</summary>
    public static bool IsGoodName(string name) => Limits.IsPlayerName(name.Trim()) && WordFilter.Allows(name);

    /// <summary>A player as others see them; null when there is none of that id.</summary>
    public static DPlayerInfo? Describe(World world, long id, int team = 0)
    {
        if (!world.Exists(id))
            return null;
        var other = world.Player(id);
        var profile = other.Portray(
            new DPlayerInfo
            {
                id = id,
                heros = Teams.Show(other, TeamRules.KindOf(team) is TeamKind.Race or TeamKind.Tower ? team : other.Human.defendTeamId),
                globalRank = Rankings.PlaceOf(other),
                lastActiveTime = Presence.LastSeen(world, id),
            }
        );
        // Without an alliance, or without an entry in its member list, these four fields stay as
        // Portray left them.
        if (Alliances.Of(other) is { Record.Settings: var settings } alliance && alliance.Member(id) is { } member)
        {
            profile.banner = settings.banner;
            profile.bannerBack = settings.bannerBackgroud;
            profile.rank = member.rank;
            profile.joinTime = member.joinTime;
        }
        return profile;
    }

    static string FirstName(Player player, ConfGameLanguage? language) => $"{Texts.In(language, "player_first_name")}{player.Id}";

    /// <summary>The language may have been changed since.</summary>
    static bool HasFirstName(Player player) =>
        ConfGameLanguage.array.Append(null).Any(language => player.Human.name == FirstName(player, language));

    static void Rename(Player player, CSChangeName request)
    {
        var human = player.Human;
        var name = request.name.Trim();
        // The name that the tutorial asks for is no change.
        var isFirst = HasFirstName(player) && !player.Get<HistoryState>().Record.finishOfflineGuide;
        // The first name costs nothing and uses up no free change; a free change costs nothing but
        // is used up; otherwise diamonds pay. With freeCnTimes at 1, the next ordinary rename is
        // free and leaves 0, and the one after costs the full price.
        var price = isFirst || human.freeCnTimes > 0 ? 0 : ConfConstants.Int("PLAYER_NAME_CHANGE_COST");
        var isAllowed = IsGoodName(name) && human.diamond >= price;
        if (isAllowed)
        {
            human.name = name;
            human.diamond -= price;
            if (!isFirst)
                human.freeCnTimes = Math.Max(0, human.freeCnTimes - 1);
        }
        player.Send(new SCChangeName { result = isAllowed });
    }

    static void ChangePortrait(Player player, CSChangeAvatar request)
    {
        var wardrobe = player.Get<HistoryState>();
        // avatarInfo packs the background into bits 32 to 47 and the pin into bits 48 to 63. The
        // shift binds tighter than the mask, and the mask removes the sign bits that a high pin
        // would bring along. The low 32 bits of the request are not stored.
        var background = (int)(request.avatarInfo >> 32 & 0xFFFF);
        var pin = (int)(request.avatarInfo >> 48 & 0xFFFF);
        var isAllowed = Owns(request.avatarSn) && Owns(background) && Owns(pin);
        if (isAllowed)
        {
            player.Human.imageId = request.avatarSn;
            player.Human.avatarInfo = (long)pin << 48 | (long)background << 32;
        }
        player.Send(new SCChangeAvatar { result = isAllowed });

        // 0 passes without ownership, so a background or pin can be left out.
        bool Owns(int sn) => sn == 0 || wardrobe.Owns(sn);
    }

    static void ChangeSettings(Player player, CSSetConfig change)
    {
        // Fields that the request leaves out keep their value, and a lang that the table lacks is
        // ignored without telling the client.
        var settings = player.Human.settings ??= new DSettingInfo();
        if (change.musicSpecified)
            settings.music = change.music;
        if (change.audioSpecified)
            settings.sound = change.audio;
        if (change.pushSpecified)
            settings.push = change.push;
        if (ConfGameLanguage.array.Exists(row => row.serverId == change.lang))
            settings.lang = change.lang;
        if (change.colorblindSpecified)
            settings.colormode = change.colorblind;
    }

    static void NoteGuide(Player player, CSSetGuide guide)
    {
        var steps = player.Get<HistoryState>().Record.guideRecords;
        // Repeats are dropped and a full list takes no more steps, which bounds how far a client
        // can make the saved record grow.
        if (!steps.Contains(guide.guideId) && steps.Count < Limits.GuideSteps)
            steps.Add(guide.guideId);
    }

    static void SaveClientSettings(Player player, CSSaveClientSet request)
    {
        var isAllowed = request.settings is { Length: <= Limits.ClientSettings };
        if (isAllowed)
            player.Human.clientSet = request.settings;
        player.Send(new SCSaveClientSet { result = isAllowed });
    }

    static void Show(Player player, long id, int team = 0) =>
        player.Send(new SCGetPlayerInfo { result = Describe(player.World, id, team) });

    /// <summary>The player with that short id, or 0 when no player can have it.</summary>
    public static long IdOf(string shortId)
    {
        var value = 0L;
        // ShortId writes the lowest digit first, so reading starts at the end. A text of the wrong
        // length fails in the first round; an empty one skips the loop and gives 0 as well.
        for (var i = shortId.Length - 1; i >= 0; i--)
        {
            var digit = ShortIdCharacters.IndexOf(shortId[i]);
            if (digit < 0 || shortId.Length != ShortIdLength)
                return 0;
            value = value * ShortIdCharacters.Length + digit;
        }
        return value * Unshuffle & Shuffled;
    }

    /// <summary>
    /// For id 1 the shuffled value is 625341585; its base 32 digits from the lowest up are 17, 4,
    /// 29, 11, 20 and 18, which spell TE7MWU. Only the low 30 bits of an id survive, so ids must
    /// stay below 2^30 to come back.
    /// </summary>
    static string ShortId(long id) => string.Create(ShortIdLength, id * Shuffle & Shuffled, static (text, value) =>
        {
            for (var i = 0; i < text.Length; i++, value /= ShortIdCharacters.Length)
                text[i] = ShortIdCharacters[(int)(value % ShortIdCharacters.Length)];
        });
}
