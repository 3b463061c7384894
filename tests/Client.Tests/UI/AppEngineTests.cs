/*
 * Checks two things a player relies on: quitting saves the registered stores even when one of them
 * throws, and visible labels change with the language setting. The test class is itself the
 * current Activity, so an ExitGame call made through it comes back here and ends in
 * EngineLoop.Quit. Stores are registered by hand with AppManager, which is static, and are removed
 * again before the assertions.
 */
using Orvex.Engine;
using Orvex.UI;

/// <summary>What the player takes for granted: leaving the game loses nothing, and another language shows at once.</summary>
public sealed class AppEngineTests : ShippedContentTest, IActivity
{
    /// <summary>
    /// Runs the callback before it writes the flag, so a callback that throws leaves no "saved"
    /// entry behind.
    /// </summary>
    sealed class Store(string path, Action save) : IStoreable
    {
        public string Path => path;

        public void Load(Dictionary<string, object?> data) { }

        public void Save(Dictionary<string, object?> data)
        {
            save();
            data["saved"] = true;
        }
    }

    /// <summary>Does what the desktop does.</summary>
    string? IActivity.Call(string method, params object[] arguments)
    {
        if (method == "ExitGame")
            EngineLoop.Quit();
        return null;
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Leaving_the_game_saves_every_store_once(bool byBackKey)
    {
        var saves = 0;
        // The throwing store is registered ahead of the counting one, so a count of 1 shows that
        // its failure does not stop the other from being saved.
        var broken = new Store("broken", static () => throw new IOException("broken store"));
        var sound = new Store("sound", () => saves++);
        AppManager.AddStoreable(broken, autoLoad: false);
        AppManager.AddStoreable(sound, autoLoad: false);
        Activity.Current = this;
        new SceneObject("SDKManager").AddComponent<SDKManager>();
        var game = new SceneObject("Main").AddComponent<AppEngine>();
        if (byBackKey)
            PressBackTwice(game);
        else
            EngineLoop.Quit();
        // Destroying the game while the stores are still registered makes a second save on
        // teardown visible: saves would be 2.
        EngineObject.DestroyNow(game);
        AppManager.RemoveStoreable(broken);
        AppManager.RemoveStoreable(sound);

        Assert.True(EngineLoop.QuitRequested);
        Assert.Equal(1, saves);
        Assert.Contains("saved|Boolean|True", File.ReadAllText(Path.Combine(Folders.Data, "settings.json")));
        Assert.Equal(["IOException: broken store"], TakeErrors());
    }

    [Fact]
    public void Texts_change_their_language_at_once()
    {
        var label = new SceneObject().AddComponent<Text>();
        // Kept inactive until LanguageListID is set, so the component already has its key when it
        // becomes active.
        label.SceneObject.SetActive(false);
        label.SceneObject.AddComponent<LanguageText>().LanguageListID = "quit_game_content";
        label.SceneObject.SetActive(true);
        PlayerModel.Instance.SetLanguageSetting("de");
        Run(0.05f);
        Assert.Equal(ConfKey.Get("quit_game_content")!.German, label.Content);
        PlayerModel.Instance.SetLanguageSetting("en");
        Run(0.05f);
        Assert.Equal(ConfKey.Get("quit_game_content")!.English, label.Content);
    }

    /// <summary>
    /// Leaves by the back key, which takes two presses with the home screen showing; a step after
    /// each lets the engine handle it.
    /// </summary>
    static void PressBackTwice(AppEngine game)
    {
        game.Initialize();
        ScreenManager.RegistScreen(ScreenType.HOME_SCREEN, typeof(UIScreen), null, AlignType.Center);
        ScreenManager.ShowScreen(ScreenType.HOME_SCREEN);
        for (var i = 0; i < 2; i++)
        {
            KeyInput.Press(Key.Escape);
            KeyInput.Release(Key.Escape);
            EngineLoop.Step(0.1f);
        }
    }
}
