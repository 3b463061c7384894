using ProtoBuf;

namespace Kettlehelm.Servers.Game;

/// <summary>The letters that come by themselves, and those with which a game master tries out the mail windows.</summary>
/// <param name="address">Where the servers' web pages are.</param>
sealed class Letters(Func<string> address) : Domain
{
    public override void Enter(Player player) => Tick(player);

    /// <summary>A warden writes when the player may join an alliance.</summary>
    public override void Tick(Player player)
    {
        if (player.Human.level < (ConfGameFunction.Get("alliance")?.needLevel ?? int.MaxValue) || player.Get<LetterState>().HasAdvice)
            return;
        player.Get<LetterState>().HasAdvice = true;
        var letter = MailState.Deliver(player, "letter_company_title", "letter_company_text").content;
        letter.sender = ConfDefaultName.array.LastOrDefault()?.name ?? "";
        letter.url = address() + "/help#company";
    }

    /// <summary>Update notices with one link and with two, each without a gift and with one of every kind.</summary>
    public void SendSamples(Player player)
    {
        var gift = new DDropInfo { diamond = 10 };
        gift.Add(BonusType.Item, ConfItem.array[0].sn, 2);
        gift.Add(BonusType.Hero, ConfHero.array[0].sn, 1);
        gift.Add(BonusType.Troop, ConfTroops.array[^1].sn, 1);
        gift.Add(BonusType.Avatar, ConfHeadPhoto.array[^1].sn, 1);
        gift.Add(BonusType.Artifact, ConfArtifacts.array[0].sn, 1);
        foreach (var attachment in new[] { null, gift })
        {
            foreach (var link in new[] { "", address() + "/help?player={0}" })
            {
                var mail = MailState.Deliver(player, "letter_sample_title", "letter_sample_text", attachment);
                mail.mailSubType = MailRules.UpdateNotice;
                mail.content.url = link;
                mail.content.updateUrl = address() + "/help";
            }
        }
    }

    [ProtoContract]
    [SavedAs("LetterBook")]
    sealed class LetterState
    {
        [ProtoMember(1)]
        public bool HasAdvice { get; set; }
    }
}
