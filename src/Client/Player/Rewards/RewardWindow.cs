/// <summary>Shows what the player has just received: cell after cell, or all at once after a tap beside them.</summary>
public abstract class RewardWindow : DialogWindow
{
    GameButton effectBg = null!;
    BoxRewardScript box = null!;

    /// <summary>
    /// Null when the window was opened without data or with data of another type. initUI checks
    /// this before it reads Title, Subtitle or IsAtOnce, which may then rely on it.
    /// </summary>
    protected Window_ChapterBoxGetRewardScript.Param? param => Data as Window_ChapterBoxGetRewardScript.Param;

    protected abstract string Title { get; }

    protected virtual string Subtitle => TextOf("get_reward_panel_desc_001");

    protected virtual bool IsAtOnce => false;

    protected override void bindingData()
    {
        box = Bind<BoxRewardScript>("Rect_Rewards");
        effectBg = BindButton("GameButton_EffectBg", OnClickButtonEffectBg);
        BindButton("Rect_Top/GameButton_Close", OnClickButtonClose);
        BindButton("GameButton_Ok", OnClickButtonClose);
    }

    protected override void initUI()
    {
        if (param == null)
        {
            closeUI();
            return;
        }
        SoundManager.Instance.PlaySound(SoundType.MUSIC_Win);
        Bind<Text>("Rect_Top/Text_Title").Content = Title;
        Bind<Text>("Rect_Top/Text").Content = Subtitle;
        // Takes the same path as a tap beside the cells, so the reveal never starts.
        if (IsAtOnce)
        {
            OnClickButtonEffectBg();
            return;
        }
        // When initUI runs again, a reveal from before may still be going; it must end before the
        // next one starts on the same box. The background is turned on again because a tap turns
        // it off.
        StopAllRoutine();
        effectBg.SceneObject.SetActive(true);
        StartRoutine(box.RefreshAllContent(param.DDropInfo));
    }

    protected virtual void OnClickButtonClose()
    {
        SoundManager.Instance.PlaySound(SoundType.MUSIC_Collect);
        closeUI();
    }

    protected override void OnClose()
    {
        base.OnClose();
        Dispose();
    }

    void OnClickButtonEffectBg()
    {
        effectBg.SceneObject.SetActive(false);
        // Ends the reveal first, so that it does not go on working in the box once the whole drop
        // is handed over.
        StopAllRoutine();
        if (param?.DDropInfo is { } drop)
            box.OnClickButtonEffectBg(drop);
    }
}
