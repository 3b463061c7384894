/*
 * Fills the task list and plays the flight of points after a claim. RefreshChallengs cuts the
 * model's tasks into rows and sets the row count, and the list then calls OnChallengsItemByIndex
 * to fill a row from those arrays. A claim remembers where its icon was and sends the request; the
 * successful reply comes back as a notification and starts the flight. InitChallengsData must run
 * before any refresh, since it binds the list.
 */
using Orvex.Net;

// The tasks: the offer of the pass, then the day's tasks, then the season's, three to a row.
public partial class Window_BattlePassScript
{
    const int QuestsPerRow = 3;
    const int FlyingPoints = 10;

    readonly AdvertSteps advert = new(AdType.BattlePass);
    ListView ListView_Challengs = null!;
    /// <summary>
    /// The number of offer rows, 1 or 0. It shifts the index of the task rows after it.
    /// </summary>
    int m_PayFlagCount;
    BattlepassQuestInfo[][] dailyRows = [];
    BattlepassQuestInfo[][] mainRows = [];

    /// <summary>Where the points of the task that is being claimed set out.</summary>
    Vector3? m_ExpStartValue;

    void InitChallengsData()
    {
        ListView_Challengs = Bind<ListView>("Rect_ListView/Rect_Challengs/ListView");
        ListView_Challengs.Begin(0, OnChallengsItemByIndex);
    }

    void FollowChallengs()
    {
        WhileOpen.Add(ApplicationCMD.SCActivityBattlepassQuestUpdate, () => RefreshChallengs(isMovePanel: false));
        WhileOpen.Add(ApplicationCMD.SCActivityBattlepassGainQuestReward, ClaimExpPlay);
        advert.Follow(WhileOpen, () => RefreshChallengs(isMovePanel: false));
    }

    void RefreshChallengs(bool isMovePanel)
    {
        // Skipped while the other tab is open; UpdateView refreshes this list when the player
        // returns to it.
        if (m_MenuType != MenuType.MT_Challengs)
            return;
        m_PayFlagCount = Model.IsPayFlag ? 0 : 1;
        dailyRows = [.. Model.GetBattlepassQuestInfos(PassQuest.Daily).Chunk(QuestsPerRow)];
        mainRows = [.. Model.GetBattlepassQuestInfos(PassQuest.Main).Chunk(QuestsPerRow)];
        Bind<SceneObject>("Rect_ListView/Rect_Challengs/Text_Empty").SetActive(Pass is { IsAtTop: true });
        ListView_Challengs.SetCount(m_PayFlagCount + dailyRows.Length + mainRows.Length, keepPlace: !isMovePanel);
    }

    ListItem OnChallengsItemByIndex(ListView view, int index)
    {
        // Both indexes count from the start of their section, and a negative one means an earlier
        // section. With the offer, 5 daily and 4 main tasks there are 1 + 2 + 2 rows: index 3
        // gives daily 2 and main 0, the first main row, which carries the title.
        var daily = index - m_PayFlagCount;
        var main = daily - dailyRows.Length;
        var row = view.Take(
            daily < 0 ? "Item1"
            : main < 0 ? "Item2"
            : "Item3"
        );
        if (daily < 0)
        {
            row.GetComponent<BattlePassChallengsItem1>()!.SetData(OnActivateClick);
            return row;
        }
        if (main >= 0)
            row.GetComponent<BattlePassChallengsItem3>()!.SetData(isTitle: main == 0);
        ShopRow.Fill<BattlePassChallengsSubItem, BattlepassQuestInfo>(row, main < 0 ? dailyRows[daily] : mainRows[main], ShowQuest);
        return row;
    }

    void ShowQuest(BattlePassChallengsSubItem cell, BattlepassQuestInfo quest) => cell.SetData(advert, quest, () =>
        {
            // Taken now, because the list may have scrolled or refilled this cell by the time the
            // reply comes.
            m_ExpStartValue = cell.GetExpIconPos();
            Net.Send(new CSActivityBattlepassGainQuestReward { questSn = quest.Conf.sn }, true);
        });

    void ClaimExpPlay()
    {
        if (m_ExpStartValue is not { } start)
            return;
        // Cleared so that one claim gives one flight; a reply without a remembered start plays
        // nothing.
        m_ExpStartValue = null;
        var end = Bind<Transform>("Rect_Top/Rect_Level/Image_Icon").Position;
        ResourceHarvestManager.Instance.Play(start, end, IconType.Token, "Ui_battlepass_frame_003", FlyingPoints, null, null);
    }
}
