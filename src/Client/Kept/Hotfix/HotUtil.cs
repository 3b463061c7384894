/// <summary>What patch code often needs of the engine.</summary>
public static class HotUtil
{
    static Camera? _mainCamera;

    /// <summary>The first camera that is switched on.</summary>
    public static Camera? mainCamera => _mainCamera != null ? _mainCamera : _mainCamera = Camera.Active.FirstOrDefault();

    /// <summary>A type of the game, or any other the program knows by this name.</summary>
    public static Type? GetType(string fullName) => typeof(HotUtil).Assembly.GetType(fullName) ?? Type.GetType(fullName);

    /// <summary>The object under a point of the screen.</summary>
    public static SceneObject? TouchChecker(float x, float y, float z) => HitTest.Top(new Vector2(x, y));
}
