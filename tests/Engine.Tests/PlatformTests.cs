/*
 * Checks the parts of the engine that touch the system around it: stored settings, web addresses
 * handed to a browser, and sound. They are reached through static members, so the tests that
 * replace a folder or the opener put the old one back. The settings tests write settings.json
 * directly to play the part of another program or of a damaged disk. The sound tests pull samples
 * from Mixer.Fill themselves and compare their values.
 */
using Orvex.Engine;

namespace Kettlehelm.Engine.Tests;

public class PlatformTests : EngineTest
{
    [Fact]
    public void Settings_survive_the_program_and_a_damaged_file_starts_anew()
    {
        var folder = Directory.CreateTempSubdirectory("settings").FullName;
        var before = Folders.Data;
        try
        {
            Folders.Data = folder;
            SettingsStore.SetInt("coins", 7);
            SettingsStore.SetFloat("volume", 0.25f);
            SettingsStore.SetText("name", "Röwan");
            // Another writer changes the file while the store holds unsaved values. Saving must
            // merge: the store's own 7 wins over the 1, and the foreign entry stays.
            File.WriteAllText(Path.Combine(folder, "settings.json"), "{ \"coins\": 1, \"of-another-game\": 2 }");
            SettingsStore.Save();

            Folders.Data = before;
            // Looking something up in the other folder before coming back plays the part of a new
            // start, so that the values have to come from the file.
            Assert.False(SettingsStore.Has("coins-of-another-folder"));
            Folders.Data = folder;
            Assert.Equal(
                (7, 0.25f, "Röwan"),
                (SettingsStore.GetInt("coins"), SettingsStore.GetFloat("volume"), SettingsStore.GetText("name"))
            );
            Assert.Equal(2, SettingsStore.GetInt("of-another-game"));
            File.WriteAllText(Path.Combine(folder, "settings.json"), "{ \"coins\": 8 }");
            SettingsStore.Refresh();
            Assert.Equal(8, SettingsStore.GetInt("coins"));
            File.WriteAllText(Path.Combine(folder, "settings.json"), "{ \"coins\": 9 }");
            SettingsStore.SetFloat("volume", 1);
            SettingsStore.Refresh();
            // An unsaved volume must not keep the store from taking up the newer coins in the
            // file.
            Assert.Equal(9, SettingsStore.GetInt("coins"));

            // The closing brace is missing, so the file can't be parsed and the caller's default
            // of 3 comes back.
            File.WriteAllText(Path.Combine(folder, "settings.json"), "{ \"coins\": 7");
            Folders.Data = before;
            _ = SettingsStore.Has("");
            Folders.Data = folder;
            Assert.Equal(3, SettingsStore.GetInt("coins", 3));
        }
        finally
        {
            Folders.Data = before;
            Directory.Delete(folder, recursive: true);
        }
    }

    [Fact]
    public void Settings_that_cannot_be_read_for_a_moment_are_not_written_over()
    {
        var folder = Directory.CreateTempSubdirectory("settings").FullName;
        var before = Folders.Data;
        try
        {
            Folders.Data = folder;
            SettingsStore.SetInt("coins", 7);
            SettingsStore.Save();
            SettingsStore.SetInt("gems", 3);
            // The file is held open without sharing, so saving can neither read nor replace it.
            using (File.Open(Path.Combine(folder, "settings.json"), FileMode.Open, FileAccess.Read, FileShare.None))
                SettingsStore.Save();
            Assert.Single(TakeErrors());
            // The failed save left the old content whole and reported one error; the next one
            // still knows of the gems.
            Assert.Contains("coins", File.ReadAllText(Path.Combine(folder, "settings.json")));

            SettingsStore.Save();
            Assert.Contains("gems", File.ReadAllText(Path.Combine(folder, "settings.json")));
        }
        finally
        {
            Folders.Data = before;
            Directory.Delete(folder, recursive: true);
        }
    }

    [Theory]
    [InlineData("https://example.org/faq", true)]
    [InlineData("file:///etc/passwd", false)]
    [InlineData("/usr/bin/xterm", false)]
    [InlineData("javascript:alert(1)", false)]
    public void Only_web_addresses_reach_the_browser(string address, bool opened)
    {
        var opener = Device.Opener;
        var seen = 0;
        // This opener agrees to everything, so a false result can only come from the check made
        // before it is called.
        Device.Opener = _ => ++seen > 0;
        // Tuple elements are evaluated from left to right, so the count is read after the call.
        Assert.Equal((opened, opened ? 1 : 0), (Device.OpenAddress(address), seen));
        Device.Opener = opener;
    }

    [Fact]
    public void A_sound_ends_by_the_clock_and_is_mixed_until_then()
    {
        var source = new SceneObject().AddComponent<AudioSource>();
        // A sample of 16384 is half of the 16-bit range of 32768, hence the 0.5 below.
        source.Clip = new AudioClip(Enumerable.Repeat((short)(1 << 14), AudioClip.SampleRate).ToArray());
        source.Play();
        var piece = new float[100];
        Mixer.Fill(piece);
        Assert.Equal(0.5f, piece[50]);
        EngineLoop.Run(0.4f, 0.1f);
        Assert.True(source.IsPlaying);
        EngineLoop.Run(0.2f, 0.1f);
        // Only 100 samples were mixed, yet the sound is over: time decides, not the mixer. The
        // clip lasts between 0.4 and 0.6 seconds, so its SampleRate samples don't make a whole
        // second.
        Assert.False(source.IsPlaying);
        source.Stop();
        Mixer.Fill(piece);
        Mixer.Fill(piece);
        // Only the end of the second piece has to be silent, which leaves a stopped sound room to
        // fade out.
        Assert.Equal(0, piece[99]);
    }

    [Fact]
    public void Copies_of_a_sound_that_begin_together_are_as_loud_as_one()
    {
        var clip = new AudioClip([.. Enumerable.Repeat((short)(1 << 12), AudioClip.SampleRate)]);
        var piece = new float[AudioClip.SampleRate / 10];
        var sources = Enumerable.Range(0, 11).Select(_ => new SceneObject().AddComponent<AudioSource>()).ToList();
        sources.ForEach(source => source.Clip = clip);
        sources[1..].ForEach(static source => source.Play());
        Mixer.Fill(piece);
        // One copy gives 4096 / 32768 = 0.125; ten that begin together must not add up to 1.25.
        Assert.Equal(0.125f, piece[0]);
        sources[0].Play();
        Mixer.Fill(piece);
        // The eleventh begins a piece later, so it counts as a sound of its own and doubles the
        // value.
        Assert.Equal(0.25f, piece[0]);
        sources.ForEach(static source => source.Stop());
        // The piece isn't looked at; it lets the shared mixer run on once after the sources have
        // stopped.
        Mixer.Fill(piece);
    }
}
