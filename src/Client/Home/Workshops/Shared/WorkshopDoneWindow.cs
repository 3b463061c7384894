/// <summary>Shows one thing that the player has just got out of a workshop.</summary>
public abstract class WorkshopDoneWindow : DialogWindow
{
    protected GameButton Confirm { get; private set; } = null!;

    protected Image Icon => Bind<Image>("Icon");

    protected Text Text_Name => Bind<Text>("Text_Name");

    protected override void bindingData()
    {
        BindButton("Rect_Top/GameButton_Close", closeUI);
        Confirm = BindButton("GameButton_Confirm", closeUI);
        Confirm.SetMusicIndex(1);
    }
}
