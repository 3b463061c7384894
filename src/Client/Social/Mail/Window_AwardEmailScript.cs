/// <summary>A mail with attachments. It can be deleted only once they are collected.</summary>
public class Window_AwardEmailScript : LetterWindow
{
    const int CollectSound = 1;

    /// <summary>In this order, after all goods.</summary>
    static readonly int[] lastKinds = [BonusType.Hero, BonusType.Troop, BonusType.Artifact];

    public struct Param
    {
        public EmailData EmailData;
    }

    /// <summary>
    /// Data must hold this very struct: null, or the Param of Window_NormalEmailScript, makes the
    /// cast throw.
    /// </summary>
    protected override EmailData Mail => ((Param)Data!).EmailData;

    protected override void bindingData()
    {
        base.bindingData();
        BindButton("Image_Bg/Rect_Button/GameButton_Claim", OnClickClaim).SetMusicIndex(CollectSound);
        BindButton("Image_Bg/Rect_Button/GameButton_MoreInfo", () => OpenLink(Mail.Url));
        BindButton("Image_Bg/Rect_Button/GameButton_Update", () => OpenLink(Mail.UpdateUrl));
    }

    protected override void initUI()
    {
        base.initUI();
        // Each cell stays paired with its attachment, because the cell itself has no level or
        // rank. IndexOf gives -1 for goods and 0, 1 or 2 for heroes, troops and artifacts, so
        // goods come first. The sort is stable: within a kind the mail's own order remains.
        var attachments = Mail
            .Reward.SelectMany(static attachment => CellsOf(attachment).Select(cell => (cell, attachment)))
            .OrderBy(static shown => Array.IndexOf(lastKinds, shown.cell.type))
            .ToList();
        var strip = Bind<BoxRewardScript>("Image_Bg/Rect_Award/ScrollViewLoop_Award");
        // All cells of one attachment are equal, so the first match leads to the right attachment
        // for each of them.
        strip.OnClickButtonEffectBg(new() { bonus = attachments.ConvertAll(static shown => shown.cell) }, (reward, cell) =>
            cell.OnTap = ShowGrown(attachments.Find(shown => shown.cell == reward).attachment)
        );
        strip.Scroll_Rewards!.HorizontalPosition = 0;
        SetShown("Image_Bg/Rect_Award/Cover", Mail.IsGetReward);
        SetShown("Image_Bg/Rect_Button/GameButton_Claim", !Mail.IsGetReward);
        SetShown("Image_Bg/Rect_Button/GameButton_Delete", Mail.IsGetReward);
        SetShown("Image_Bg/Rect_Button/GameButton_MoreInfo", Mail.Url != "");
        // The two update buttons never show together. With both links, GameButton_MoreInfo takes
        // the place in the row and the base class shows its own update button outside it; with
        // UpdateUrl alone, this one shows.
        SetShown("Image_Bg/Rect_Button/GameButton_Update", Mail.UpdateUrl != "" && Mail.Url == "");
    }

    /// <summary>Goods are counted in one cell; every hero, troop and artifact has its own.</summary>
    static IEnumerable<DBonus> CellsOf(DIntList attachment)
    {
        // The numbers are kind, key and amount, and whatever follows is left to ShowGrown. Fewer
        // than three numbers, or an amount of 0 or less, give no cell. An item with key 7 and
        // amount 5 becomes one cell of 5; a hero with key 7 and amount 3 becomes three cells of 1.
        if (attachment.value.ConvertAll(static number => (int)number) is not [var kind, var key, var amount and > 0, ..])
            return [];
        return kind switch
        {
            BonusType.Hero or BonusType.Troop or BonusType.Artifact => Enumerable.Repeat(
                new DBonus
                {
                    type = kind,
                    amountType = key,
                    amount = 1,
                },
                amount
            ),
            BonusType.Avatar when ConfHeadPhoto.Get(key) == null => [],
            BonusType.Resource or BonusType.Item or BonusType.Avatar =>
            [
                new()
                {
                    type = kind,
                    amountType = key,
                    amount = amount,
                },
            ],
            _ => [],
        };
    }

    /// <summary>A hero comes with a level and a rank, a troop with a level. Null for all else.</summary>
    static Action? ShowGrown(DIntList attachment) =>
        attachment.value.ConvertAll(static number => (int)number) switch
        {
            [BonusType.Hero, var hero, _, > 0 and var level, > 0 and var rank] => () =>
                RewardTips.ShowHero(hero, level, rank, OpenHeroInfoType.FromBattleResult),
            [BonusType.Troop, var troop, _, > 0 and var level] => () =>
                RewardTips.ShowTroop(troop, level, OpenTroopInfoType.FromBattleResult),
            _ => null,
        };

    void OnClickClaim()
    {
        // Sends the request and closes without waiting for the answer, which reaches the model
        // through SCMailHandler. The buttons and the cover aren't redrawn here; they follow
        // IsGetReward when the mail is opened again.
        EmailModel.Instance.CSReceivingAwardsMessage(Mail.MailType, Mail.MailId);
        closeUI();
    }
}
