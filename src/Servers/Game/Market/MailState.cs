using ProtoBuf;

namespace Kettlehelm.Servers.Game;

[ProtoContract]
[SavedAs("Mailbox")]
sealed class MailState
{
    const long Lifetime = 30 * Time.Day;

    [ProtoMember(1)]
    public List<DMailMessageInfo> Mails { get; } = [];

    [ProtoMember(2)]
    public int LastId { get; set; }

    /// <summary>For these there is no place yet, as every letter in the box still holds its gift.</summary>
    [ProtoMember(3)]
    public List<DMailMessageInfo> Waiting { get; } = [];

    /// <summary>Lays a mail into the player's box and tells them if they are there.</summary>
    /// <param name="title">A text's key, as is the other.</param>
    /// <returns>The mail, to which the request may still add.</returns>
    public static DMailMessageInfo Deliver(Player player, string title, string text, DDropInfo? gift = null)
    {
        var box = player.Get<MailState>();
        var now = player.World.Now;
        var mail = new DMailMessageInfo
        {
            mailId = (++box.LastId).ToString(),
            createTime = (ulong)now,
            content = new DMailContent
            {
                title = Texts.For(player, title),
                content = Texts.For(player, text),
                titleKey = title,
                contentKey = text,
                url = "",
            },
        };
        if (gift != null)
        {
            Rewards.PayForOwned(player, gift);
            Attach(mail, BonusType.Resource, GameResourceID.GEM, gift.diamond);
            Attach(mail, BonusType.Resource, GameResourceID.FOOD, gift.food);
            Attach(mail, BonusType.Resource, GameResourceID.IRON, gift.iron);
            Attach(mail, BonusType.Resource, GameResourceID.HUMAN, gift.farmer);
            Attach(mail, BonusType.Resource, GameResourceID.ORE, gift.mine);
            gift.bonus.ForEach(bonus => Attach(mail, bonus.type, bonus.amountType, bonus.amount));
        }
        box.Waiting.Add(mail);
        Fill(player);
        return mail;
    }

    /// <summary>Lays the letters that wait into the box, as far as there is a place for them.</summary>
    public static void Fill(Player player)
    {
        var box = player.Get<MailState>();
        while (box.Waiting is [var mail, ..] && MakePlace(player))
        {
            box.Waiting.Remove(mail);
            box.Mails.Insert(0, mail);
            mail.invalidTimer = (ulong)(player.World.Now + Lifetime);
            if (player.IsListening)
                player.Send(new SCNewMailNotifyMessage { mailMessage = { mail } });
        }
    }

    /// <summary>What came with the mail, but for resources that nobody can own: older tables could promise them.</summary>
    public static DDropInfo GiftOf(DMailMessageInfo mail)
    {
        var gift = new DDropInfo();
        foreach (var entry in mail.content.reward)
        {
            var (kind, key) = ((int)entry.value[0], (int)entry.value[1]);
            if (kind != BonusType.Resource || GameResourceID.Owned.Contains(key))
                gift.Add(kind, key, (int)entry.value[2]);
        }
        return gift;
    }

    /// <summary>Something came with the mail that the player has not taken.</summary>
    public static bool HoldsGift(DMailMessageInfo mail) => !mail.reward && mail.content.reward.Count > 0;

    /// <summary>The oldest mail without a gift makes way for a new one.</summary>
    static bool MakePlace(Player player)
    {
        var mails = player.Get<MailState>().Mails;
        if (mails.Count < Limits.Mails)
            return true;
        if (mails.FindLast(mail => !HoldsGift(mail)) is not { } spare)
            return false;
        mails.Remove(spare);
        if (player.IsListening)
            player.Send(
                new SCModifyMailStateMessage
                {
                    resultCode = MailRules.Done,
                    mailId = spare.mailId,
                    state = MailStatus.Deleted,
                }
            );
        return true;
    }

    static void Attach(DMailMessageInfo mail, int kind, int key, int amount)
    {
        if (amount <= 0)
            return;
        var entry = new DIntList { value = { (uint)kind, (uint)key, (uint)amount } };
        if (kind is BonusType.Hero or BonusType.Troop)
            entry.value.Add(1);
        if (kind == BonusType.Hero)
            entry.value.Add((uint)Math.Max(1, ConfHero.Get(key)?.title ?? 1));
        mail.content.reward.Add(entry);
    }
}
