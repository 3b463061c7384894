using ProtoBuf;

namespace Kettlehelm.Servers.Game;

[ProtoContract]
[SavedAs("Mailbox")]
sealed class MailState
{
    public const uint Read = 1;
    public const uint Deleted = 2;

    const long Lifetime = 30 * Time.Day;

    [ProtoMember(1)]
    public List<DMailMessageInfo> Mails { get; } = [];

    [ProtoMember(2)]
    public int LastId { get; set; }

    /// <summary>Lays a mail into the player's box and tells him if he is there.</summary>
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
            invalidTimer = (ulong)(now + Lifetime),
            content = new DMailContent
            {
                title = Texts.For(player, title),
                content = Texts.For(player, text),
                url = "",
            },
        };
        if (gift != null)
        {
            Rewards.PayForOwned(player, gift);
            Attach(mail, Rewards.ResourceKind, (int)Resource.Gems, gift.diamond);
            Attach(mail, Rewards.ResourceKind, (int)Resource.Food, gift.food);
            Attach(mail, Rewards.ResourceKind, (int)Resource.Iron, gift.iron);
            Attach(mail, Rewards.ResourceKind, (int)Resource.Recruits, gift.farmer);
            Attach(mail, Rewards.ResourceKind, (int)Resource.Ore, gift.mine);
            gift.bonus.ForEach(bonus => Attach(mail, bonus.type, bonus.amountType, bonus.amount));
        }
        box.Mails.Insert(0, mail);
        if (box.Mails.Count > Limits.Mails)
            box.MakeRoom();
        if (player.IsListening)
            player.Send(new SCNewMailNotifyMessage { mailMessage = { mail } });
        return mail;
    }

    /// <summary>Something came with the mail that the player has not taken.</summary>
    public static bool HoldsGift(DMailMessageInfo mail) => !mail.reward && mail.content.reward.Count > 0;

    /// <summary>The oldest mail goes; one with a gift only if there is no other.</summary>
    void MakeRoom() => Mails.RemoveAt(Mails.FindLastIndex(mail => !HoldsGift(mail)) is > 0 and var spare ? spare : Mails.Count - 1);

    static void Attach(DMailMessageInfo mail, int kind, int key, int amount)
    {
        if (amount <= 0)
            return;
        var entry = new DIntList { value = { (uint)kind, (uint)key, (uint)amount } };
        if (kind is Rewards.HeroKind or Rewards.TroopKind)
            entry.value.Add(1);
        if (kind == Rewards.HeroKind)
            entry.value.Add((uint)Math.Max(1, ConfHero.Get(key)?.title ?? 1));
        mail.content.reward.Add(entry);
    }
}
