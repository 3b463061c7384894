/// <summary>The scene with which the first lesson begins at home. It stops where the guide has something to say.</summary>
public class HomeTimeline(TimelinePlayer director)
{
    bool IsShown => director != null && director.SceneObject.ActiveInScene;

    public void StartPlayTimeLine()
    {
        if (director != null)
            director.SceneObject.SetActive(true);
    }

    public void PlayTimeLineFirstDialog()
    {
        GuideManager.Instance.Next();
        SetPaused(true);
    }

    public void PlayTimeLineFirstAfterDialog() => SetPaused(false);

    public void PlayTimeLineEndDialog()
    {
        SetPaused(true);
        GuideManager.Instance.Next();
    }

    public void CloseTimeLine()
    {
        if (director != null)
            EngineObject.DestroyNow(director.SceneObject);
    }

    void SetPaused(bool isPaused)
    {
        if (IsShown)
            director.IsPaused = isPaused;
    }
}
