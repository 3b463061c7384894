/*
 * Answers the client's mail requests from the player's MailState and gives a new player a welcome
 * mail with a gift. Entering clears out expired mails, lets waiting letters move up, and then
 * sends the box. A gift is paid out through Collect, whether the player asks for it or the mail
 * expires: it grants the gift, raises the heroes and troops that came with it, and then marks the
 * mail as taken.
 */
namespace Kettlehelm.Servers.Game;

/// <summary>Reading mails and taking what comes with them.</summary>
sealed class Mails : Domain
{
    public Mails()
    {
        On<CSModifyMailStateMessage>(ChangeState);
        On<CSReceivingAwardsMessage>(TakeGift);
        On<CSGainMailMessage>((player, _) => Enter(player));
        // This sends the box as it stands, without the clearing and filling that Enter does first.
        On<CSGainOperatorMailMessage>(
            (player, _) => player.Send(new SCGainOperatorMailMessage { mailMessage = player.Get<MailState>().Mails })
        );
    }

    public override void Create(Player player) =>
        MailState.Deliver(
            player,
            "letter_welcome_title",
            "letter_welcome_text",
            new DDropInfo
            {
                diamond = 100,
                bonus =
                {
                    new DBonus
                    {
                        type = BonusType.Item,
                        amountType = 601,
                        amount = 3,
                    },
                },
            }
        );

    /// <summary>Always the whole box: the client replaces its own with it.</summary>
    public override void Enter(Player player)
    {
        var box = player.Get<MailState>();
        // FindAll puts the expired mails into a list of its own, so the loop may remove them from
        // the box as it goes.
        foreach (var mail in box.Mails.FindAll(mail => mail.invalidTimer <= (ulong)player.World.Now))
        {
            // Nobody has taken the gift, so it comes by itself. It stays for as long as there is no room for it.
            if (MailState.HoldsGift(mail) && !Rewards.HasRoom(player, MailState.GiftOf(mail)))
                continue;
            if (MailState.HoldsGift(mail))
                Collect(player, mail);
            box.Mails.Remove(mail);
        }
        // This comes after the removals, so that waiting letters get the freed places, and before
        // the send, so that the box already contains them.
        MailState.Fill(player);
        player.Send(new SCGainMailMessage { mailMessage = box.Mails });
    }

    static void ChangeState(Player player, CSModifyMailStateMessage request)
    {
        var box = player.Get<MailState>();
        var mail = box.Mails.Find(candidate => candidate.mailId == request.mailId);
        var state = (uint)request.state;
        // The client may set two states, read and deleted, and a mail with an untaken gift can't
        // be deleted. Anything else is refused with result 0 and changes nothing.
        var isAllowed = mail != null && (state == MailStatus.Read || (state == MailStatus.Deleted && !MailState.HoldsGift(mail)));
        if (isAllowed)
        {
            mail!.state = state;
            if (state == MailStatus.Deleted)
                box.Mails.Remove(mail);
        }
        // A deletion may have made the place that a waiting letter needs.
        MailState.Fill(player);
        player.Send(
            new SCModifyMailStateMessage
            {
                resultCode = isAllowed ? MailRules.Done : 0,
                mailType = request.mailType,
                mailId = request.mailId,
                state = request.state,
                reward = mail?.reward ?? false,
            }
        );
    }

    static void TakeGift(Player player, CSReceivingAwardsMessage request)
    {
        var mail = player.Get<MailState>().Mails.Find(candidate => candidate.mailId == request.mailId);
        // HoldsGift turns false once the gift is taken, so a repeated request grants nothing and
        // is answered with 0.
        var isAllowed = mail != null && MailState.HoldsGift(mail);
        if (isAllowed)
            Collect(player, mail!);
        player.Send(
            new SCReceivingAwardsMessage
            {
                resultCode = isAllowed ? MailRules.Done : 0,
                mailType = request.mailType,
                mailId = request.mailId,
                state = (int)(mail?.state ?? 0),
                reward = mail?.reward ?? false,
            }
        );
    }

    static void Collect(Player player, DMailMessageInfo mail)
    {
        // Read before the grant, as the ids mark what is new: if the last hero was 7 and two come,
        // those with ids above 7 are theirs.
        var lastHero = player.Get<HeroState>().LastId;
        var lastTroop = player.Get<TroopState>().LastId;
        Rewards.Grant(player, MailState.GiftOf(mail), RewardSource.Other);
        Raise(
            mail,
            player.Get<HeroState>().Records.FindAll(hero => hero.id > lastHero),
            player.Get<TroopState>().Records.FindAll(troop => troop.id > lastTroop)
        );
        mail.reward = true;
        mail.state = MailStatus.Read;
    }

    /// <summary>Brings those who came with the mail to the level and the rank that it promised.</summary>
    static void Raise(DMailMessageInfo mail, List<DHero> heroes, List<DTroop> troops)
    {
        // The numbers become int so that they can be matched against the constants.
        // MailState.Attach writes five for a hero and four for a troop; entries of any other
        // length stay as they were granted.
        foreach (var entry in mail.content.reward.Select(entry => entry.value.ConvertAll(number => (int)number)))
        {
            if (entry is [BonusType.Hero, var kind, var count, var level, var rank])
            {
                foreach (var hero in heroes.Where(hero => hero.confId == kind).Take(count).ToList())
                {
                    HeroState.Raise(hero, level, rank);
                    // Once raised, a hero leaves the list, so that a second entry of the same kind
                    // raises others. The list is a copy, so the player keeps the hero; ToList
                    // above lets the loop remove from it.
                    heroes.Remove(hero);
                }
            }
            else if (entry is [BonusType.Troop, var troopKind, var troopCount, var troopLevel])
            {
                foreach (var troop in troops.Where(troop => troop.confId == troopKind).Take(troopCount).ToList())
                {
                    // The level never falls and the promise is capped by the table: with 20
                    // promised and a maximum of 15, a troop of level 1 comes to 15.
                    troop.level = Math.Max(troop.level, Math.Min(troopLevel, ConfTroops.Get(troopKind)!.maxLevel));
                    troops.Remove(troop);
                }
            }
        }
    }
}
