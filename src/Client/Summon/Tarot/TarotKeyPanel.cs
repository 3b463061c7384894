/// <summary>Below the cards: the keys at hand, and the gems and videos that earn more.</summary>
public class TarotKeyPanel : Component
{
    public GameButton GameButton_Flop = null!;
    public Text KeyCount = null!;
    public Transform KeyIcon = null!;
    public SceneObject KeyLight = null!;
    public GameButton GameButton_Play = null!;
    public SceneObject Rotator = null!;
    public Text AdvertCount = null!;
    public Text Text_Play = null!;
    public SceneObject Text_Complete = null!;
    public SceneObject Rect_Slider = null!;
    public Slider Slider_Diamond = null!;
    public Text Text_DiamondState = null!;
    public Transform Image_Diamond = null!;
    public Transform Image_Icon = null!;
    public Text Text_Desc = null!;

    /// <summary>
    /// Every Show and Reach replaces this whole, so it describes the gems the bar has got to, which
    /// during Fill runs behind the model's own count.
    /// </summary>
    GemTasks tasks;

    /// <summary>The tasks whose key has landed.</summary>
    int earned;

    /// <summary>
    /// Keys that landed plus videos watched, less the cards turned: two tasks, one video and two
    /// cards leave 1. It can drop below 0 while a key is still in flight, so ShowKeys clamps the
    /// number it prints.
    /// </summary>
    public int Keys => earned + Model.currentPlayAdvertCount - Model.currentFlopCount;

    static ActivityModel Model => ActivityModel.Instance;

    /// <param name="gems">Those that the player has seen come.</param>
    public void Show(int gems)
    {
        tasks = GemTasks.After(gems, Model.diamondTaskList);
        // Keys for these gems have been seen already, so they count at once, without a flight.
        earned = tasks.Finished;
        ShowTasks();
        ShowKeys();
        ShowTimes();
    }

    /// <summary>Fills the bar, and a key flies to the button for each task that is done.</summary>
    public Tween Fill(int from, int to)
    {
        // Gems beyond the last task move nothing. With tasks of 100 and 200, a run from 50 to 900
        // ends at 300.
        var target = Math.Min(to, Model.diamondTaskList.Sum());
        var seconds = GemTasks.Seconds(from, to, Model.diamondTaskList);
        return new Tween(seconds, share => Reach((int)MathF.Ceiling(float.Lerp(from, target, share)))).SetEase(Ease.Linear);
    }

    public void ShowTimes()
    {
        // Only the number of videos left enables the button. A running pause just adds its
        // countdown to the label, and the tap is then answered by the window's OnClickPlay.
        var left = Model.sumPlayAdvertCount - Model.currentPlayAdvertCount;
        var pause = Countdown.SecondsUntil(Model.tarotAdEndTime);
        var isReady = AdManager.IsReadyFor(AdType.Tarot);
        GameButton_Play.SetButtonEnable(left > 0);
        Rotator.SetActive(left > 0 && !isReady);
        AdvertCount.Content = left > 0 && isReady ? $"x{left}" : "";
        Text_Play.Content =
            left > 0 && pause > 0 ? $"{TextOf("advert_next_time_txt")}\n{Countdown.Text(pause)}" : TextOf("video_panel_btn_001");
        Text_Desc.Content = Description();
    }

    string Description()
    {
        var adverts = Model.sumPlayAdvertCount;
        // Without gem tasks the day is done when the last card is turned, otherwise when no task
        // needs gems. Either way the text becomes the time to the reset.
        if (Model.isOnlyAd ? Model.currentFlopCount >= Model.sumFlopCount : tasks.Need == 0)
            return TextOf("tarot_suit_reset_in_txt_002") + Countdown.Text(Countdown.SecondsUntil(Model.tarotDayEndTime));
        return Model.isOnlyAd
            ? TextOf("tarot_suit_task_video_txt", Model.currentPlayAdvertCount, adverts, adverts, adverts)
            : TextOf("tarot_suit_task_gem_txt", tasks.Finished, Model.diamondTaskList.Count, tasks.Need);
    }

    void Reach(int gems)
    {
        // Read before tasks is replaced, so that only the step that completes a task sends a key.
        // One step that completes two sends a single key, whose landing still counts both.
        var before = tasks.Finished;
        tasks = GemTasks.After(gems, Model.diamondTaskList);
        ShowTasks();
        var finished = tasks.Finished;
        if (finished > before)
            ResourceHarvestManager.Instance.Play(
                Image_Icon.Position,
                KeyIcon.Position,
                IconType.Tarot,
                "Ui_Tarot_frame_016",
                1,
                null,
                Land
            );

        void Land()
        {
            // The key lands later than the call that sent it, and the panel may be destroyed by
            // then.
            if (this == null)
                return;
            // Show may have counted further during the flight, and a late key must not lower that.
            earned = Math.Max(earned, finished);
            ShowKeys();
        }
    }

    void ShowTasks()
    {
        Rect_Slider.SetActive(!Model.isOnlyAd);
        // 30 of 120 gems fill a quarter. A Need of 0 means that all tasks are done: it shows a
        // full bar and stays out of the division.
        Slider_Diamond.Value = tasks.Need > 0 ? (float)tasks.Remain / tasks.Need : 1;
        Text_DiamondState.Content = tasks.Need > 0 ? $"{tasks.Remain}/{tasks.Need}" : TextOf("tarot_suit_all_task_complete");
    }

    void ShowKeys()
    {
        var isDone = Model.currentFlopCount >= Model.sumFlopCount;
        Text_Complete.SetActive(isDone);
        GameButton_Flop.SceneObject.SetActive(!isDone);
        GameButton_Play.SceneObject.SetActive(!isDone);
        KeyCount.Content = $"x{Math.Max(0, Keys)}";
        KeyCount.Color = Keys > 0 ? Prices.Cream : Prices.Red;
        KeyLight.SetActive(Keys > 0);
    }
}
