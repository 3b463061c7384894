// Turning the pages. Only those at hand can be shown; more are asked for before the player reaches their end.
public partial class Window_MineListScript
{
    const int LargestStep = 100;

    /// <summary>So near to the end of the pages at hand a step asks for more.</summary>
    const int Reserve = 3;

    ListView pages = null!;
    GameButton left = null!;
    GameButton right = null!;
    Text pageText = null!;
    int pageCount;
    int pageSpeed = 1;

    /// <summary>Where a leap of 10 or 100 pages leads, from the tap until the list stands there.</summary>
    int? skipToPage;

    /// <summary>Only while the list slides there do taps wait: the answer before it may be lost.</summary>
    bool isLeaping;

    int Page => pages.Nearest + 1;

    void BindPages()
    {
        pages = Bind<ListView>("ScrollView_LeftToRight");
        pages.Begin(0, OnGetItemByIndex, new() { NewDistance = 0 });
        pages.NearestChanged = (_, page) => OnSnapNearestChanged(page.Index);
        pages.Snapped = (_, _) =>
        {
            if (isLeaping)
                EndLeap();
        };
        left = BindButton("Rect_Pages/GameButton_Left", () => Turn(-1));
        right = BindButton("Rect_Pages/GameButton_Right", () => Turn(1));
        pageText = Bind<Text>("Rect_Pages/page_bg/page_text");
        BindButton("Rect_Pages/GameButton_PageSpeed", OnClickPageSpeed);
    }

    void OpenPages()
    {
        SetPageSpeed(1);
        ListMoveToDesIndex(Mines.isNeedToFirst ? 0 : Mines.mineListCurPage - 1);
        Mines.isNeedToFirst = false;
    }

    static ListItem? OnGetItemByIndex(ListView view, int index)
    {
        if (Mines.GetMinePageInfoByPage(index + 1) == null)
            return null;
        var item = view.Take("ItemPrefab1");
        item.GetComponent<MineListItem>()!.SetData(index + 1);
        return item;
    }

    void OnClickPageSpeed() => SetPageSpeed(pageSpeed < LargestStep ? pageSpeed * 10 : 1);

    void SetPageSpeed(int step)
    {
        pageSpeed = step;
        Bind<Text>("Rect_Pages/GameButton_Left/Text").Content = $"X {step}";
        Bind<Text>("Rect_Pages/GameButton_Right/Text").Content = $"X {step}";
        Bind<Text>("Rect_Pages/GameButton_PageSpeed/Text").Content = $"X {step}";
    }

    /// <param name="way">-1 to the left, 1 to the right.</param>
    void Turn(int way)
    {
        if (isLeaping)
            return;
        EndLeap();
        HideMineOperate();
        var wanted = Math.Clamp(Page + way * pageSpeed, 1, Math.Max(Mines.maxPageIndex, 1));
        if (pageSpeed > 1)
        {
            skipToPage = wanted;
            Request(wanted);
            return;
        }
        if (Mines.isForceUpdate || (way < 0 ? Page < Mines.curMinPageIndex + Reserve : Page > Mines.curMaxPageIndex - Reserve))
            Request(Page);
        pages.SnapTo(wanted - 1);

        static void Request(int page) => Mines.RequestMineInfo(page, needToFirst: false, isWait: true, battleRequestData: false);
    }

    void RefreshMineList()
    {
        ShowChoices();
        if (Mines.isNeedToFirst)
        {
            OpenPages();
        }
        else if (skipToPage is { } page)
        {
            Leap(Math.Min(page, Mines.maxPageIndex));
        }
        else
        {
            // The mines may stand in another order now.
            HideMineOperate();
            UpdateAllShownList();
        }
    }

    /// <summary>Only the last page of the way is seen to slide in.</summary>
    void Leap(int page)
    {
        var before = page + Math.Sign(Mines.mineListCurPage - page);
        ListMoveToDesIndex(before - 1);
        skipToPage = page;
        isLeaping = true;
        pages.SnapTo(page - 1);
        UpdatePageIndex();
    }

    void EndLeap()
    {
        isLeaping = false;
        skipToPage = null;
    }

    /// <summary>The pages stay where they are, so that an open pop-up stays on its mine.</summary>
    void UpdateAllShownList()
    {
        if (pageCount != Mines.maxPageIndex || !pages.Shown.Any())
        {
            ListMoveToDesIndex(Mines.mineListCurPage - 1);
            return;
        }
        foreach (var page in pages.Shown)
            page.GetComponent<MineListItem>()!.SetData(page.Index + 1);
    }

    void ListMoveToDesIndex(int index)
    {
        index = Math.Clamp(index, 0, Math.Max(Mines.maxPageIndex - 1, 0));
        HideMineOperate();
        EndLeap();
        pageCount = Mines.maxPageIndex;
        pages.SetCount(pageCount);
        pages.ShowFrom(index);
        OnSnapNearestChanged(index);
    }

    void OnSnapNearestChanged(int index)
    {
        Mines.mineListCurPage = index + 1;
        left.SetButtonEnable(index > 0);
        right.SetButtonEnable(index + 1 < Mines.maxPageIndex);
        UpdatePageIndex();
    }

    void UpdatePageIndex() => pageText.SetI18N("raids_rank_panel_desc_002", skipToPage ?? Mines.mineListCurPage, Mines.maxPageIndex);
}
