/// <summary>The mine cart, over the list.</summary>
public class Window_MineCar : DialogWindow
{
    protected override void bindingData() => BindButton("Image_Bg/GameButton_Close", closeUI);
}
