/// <summary>A dark ground without behaviour.</summary>
public class Window_BlackBg : UIWindow;
