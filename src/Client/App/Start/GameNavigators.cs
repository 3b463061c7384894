/// <summary>Runs the windows.</summary>
public class GameWindowNavigator() : WindowNavigator(LayerManager.GetLayerContainer(LayerType.WindowLayer)!, 0.7f, null);

/// <summary>Runs the full-screen screens.</summary>
public class GameScreenNavigator() : WindowNavigator(LayerManager.GetLayerContainer(LayerType.ScreenLayer)!, 0.7f, null);
