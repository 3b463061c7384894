/// <summary>Covers the game while the store asks for the money.</summary>
public class Window_SdkPayLoadingScript : UIWindow;
