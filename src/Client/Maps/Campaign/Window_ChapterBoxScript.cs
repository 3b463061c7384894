/*
 * Shows the drops of one chapter's box and, if the opener allows it, asks the server for them. The
 * opener passes a Param, from which initUI chooses the title and one of two buttons and fits the
 * panel to the drops. The take button only sends the request and closes; WorldMapModel handles the
 * reply and marks the box as received.
 */
using System.Globalization;
using Orvex.Net;

/// <summary>What a chapter's box holds; once it is earned, the player takes it here.</summary>
public class Window_ChapterBoxScript : DialogWindow
{
    const int Columns = 5;
    const float RowHeight = 278;
    const float PanelWithoutRows = 320;

    public struct Param
    {
        public ChapterInfo? chapterInfo;
        public bool canGet;
    }

    GameButton get = null!;
    GameButton ok = null!;

    Param param => DataAs<Param>();

    protected override void bindingData()
    {
        BindButton("Panel/Rect_Top/GameButton_Close", closeUI);
        ok = BindButton("Panel/GameButton_Ok", closeUI);
        get = BindButton("Panel/GameButton_Get", OnClickButtonGet);
    }

    protected override void initUI()
    {
        if (param.chapterInfo is not { } chapter)
        {
            closeUI();
            return;
        }
        get.SceneObject.SetActive(param.canGet);
        ok.SceneObject.SetActive(!param.canGet);
        Bind<Text>("Panel/Rect_Top/Text").SetI18N(param.canGet ? "chapter_box_earned" : "chapter_box_closed");
        var cells = Bind<DropPreview>("Panel/Rect_Rewards")
            .Show(chapter.ConfChapterList.chapterBoxDropID, static amount => amount.ToString(CultureInfo.InvariantCulture));
        // Up to 5 cells take one row and a height of 598; from 6 on it is two rows and 876.
        var panel = Bind<SceneObject>("Panel").Transform;
        panel.Size = panel.Size with { Y = PanelWithoutRows + RowHeight * (cells > Columns ? 2 : 1) };
    }

    void OnClickButtonGet()
    {
        // The chapter is there, since initUI closes the window without one.
        Net.Send(new CSObtainChapterBoxReward { chapterId = param.chapterInfo!.Id }, true);
        closeUI();
    }
}
