/*
 * Fills the mailbox, the reward records and the invitation data with samples, then opens the mail
 * window and, by the argument, one more window or tip over it. Build derives times, states and
 * contents from running numbers, so that a few rules give varied entries. Good makes the rewards
 * that mails and records share. Show comes last because it reads the player's level from the
 * argument and picks its mails from the filled model.
 */
using msg;
using Orvex.Engine;
using Orvex.UI;

namespace Kettlehelm.Gallery;

/// <summary>
/// The mailbox with sample mails. "Mail letter", "gift", "records", "invited", "reward" and "badge" show what opens from it; "Mail 12" the
/// invitations at that level.
/// </summary>
sealed class Mail : GalleryScene
{
    /// <summary>
    /// In milliseconds, the unit of all times here.
    /// </summary>
    const long Hour = 3_600_000;

    public override void Build(Transform canvas)
    {
        if (!GameStage.Open(canvas))
            return;
        // Taken once, so the server time and the ages of all samples agree.
        var now = TimeHelper.GetCurrentUTC();
        PlayerInfoModel.Instance.LoadServerTime(now);
        // Eight goods of different kinds. The records take the first few of them, so the order
        // decides what those show.
        List<DBonus> goods =
        [
            Good(BonusType.Resource, 1, 100),
            Good(BonusType.Item, 601, 3),
            Good(BonusType.Hero, 3301, 1),
            Good(BonusType.Avatar, 104, 1),
            Good(BonusType.Troop, ConfTroops.array[0].sn, 1),
            Good(BonusType.Artifact, ConfArtifacts.array[0].sn, 1),
            Good(BonusType.Resource, 2, 25_000),
            Good(BonusType.Resource, 3, 800),
        ];
        // Mail i is i * 30 hours old and lasts another 31 - 2 * i days, so mail 11 still has 9
        // days left. Mails 2 and 3 have state 0, the others 1, and the reward flag is set from
        // mail 5 on. Even mails carry no goods, odd ones all eight.
        EmailModel.Instance.ReplaceMails([
            .. Enumerable
                .Range(0, 12)
                .Select(i => new DMailMessageInfo
                {
                    mailId = $"{i}",
                    createTime = (ulong)(now - i * 30 * Hour),
                    invalidTimer = (ulong)(now + (31 - i * 2) * 24 * Hour),
                    state = i is 2 or 3 ? 0u : 1,
                    reward = i > 4,
                    content = new()
                    {
                        title = i % 2 == 0 ? "The bridge is open again" : "Your share of the titan",
                        content =
                            "The trolls have been paid, the planks are new, and nobody has fallen in since Tuesday.\n\nMind the third lantern: it bites.",
                        url = "",
                        reward =
                            i % 2 == 0
                                ? []
                                : goods.ConvertAll(static good => new DIntList
                                {
                                    value = { (uint)good.type, (uint)good.amountType, (uint)good.amount },
                                }),
                    },
                }),
        ]);
        // Record i holds the first 8 / i goods: 8, 4, 2, 2, then 1. From the ninth on the division
        // gives 0, and Math.Max keeps one.
        RewardRecordModel.Instance.SCRewardRecord(
            new()
            {
                DRewardRecord =
                [
                    .. Enumerable
                        .Range(1, 11)
                        .Select(i => new DRewardRecord
                        {
                            rewardType = i,
                            rewardTime = now - i * Hour,
                            rewards = goods[..Math.Max(1, 8 / i)],
                        }),
                ],
            }
        );
        InviteModel.Instance.introducer = 7;
        InviteModel.Instance.introducerName = "Rowan";
        InviteModel.Instance.inviteRewardIndex = 1;
        // Mail 0 is the newest and mail 1 the next, which Show counts on.
        Show(Arguments.FirstOrDefault(), EmailModel.Instance.NewestFirst());
    }

    static DBonus Good(int type, int key, int amount) =>
        new()
        {
            type = type,
            amountType = key,
            amount = amount,
        };

    /// <summary>
    /// Needs at least two mails, newest first: the first has no goods and serves as the letter, the
    /// second has them and serves as the gift.
    /// </summary>
    static void Show(string? what, List<EmailData> mails)
    {
        // A failed parse, also of null, sets level to 0. The player then has level 0, and the
        // window opens on page 0 instead of the invitations.
        var isLevel = int.TryParse(what, out var level);
        PlayerModel.Instance.Level = level;
        WindowManager.ShowWindow(
            WindowType.Window_Email,
            new Window_EmailScript.Param { type = isLevel ? Window_EmailScript.InvitationsPage : 0 }
        );
        // Windows opened here come after the mailbox. A number matches no case, so "Mail 12" shows
        // the mailbox alone.
        switch (what)
        {
            case "letter":
                WindowManager.ShowWindow(WindowType.Window_NormalEmail, new Window_NormalEmailScript.Param { EmailData = mails[0] });
                break;
            case "gift":
                WindowManager.ShowWindow(WindowType.Window_AwardEmail, new Window_AwardEmailScript.Param { EmailData = mails[1] });
                break;
            case "records":
                WindowManager.ShowWindow(WindowType.Window_RecentActivity);
                break;
            case "invited":
                WindowManager.ShowWindow(WindowType.Window_Friend, new Window_Friend.Param { type = Window_Friend.Invited });
                break;
            case "reward":
                WindowManager.ShowWindow(
                    WindowType.Window_FriendReward,
                    new Window_FriendReward.Param
                    {
                        DDropInfo = new() { diamond = 100, food = 1000 },
                    }
                );
                break;
            case "badge":
                TipManager.HeadItemTips(302, new(0, 0));
                break;
        }
    }
}
