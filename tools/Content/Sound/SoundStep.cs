/*
 * Renders each sound that the effect and music scripts name into an Ogg Opus file in the output's
 * "sounds" folder. Run first reads the scripts one after another and only collects an action for
 * each name; build.ForEach then carries the actions out, and RemoveOthers follows once all are
 * done. Write gets the bytes through the cache and offers the name to those who ask for it.
 */
using Kettlehelm.Sound;
using Orvex.Engine;

namespace Kettlehelm.Content.Sound;

/// <summary>Plays the effects and the music of content/sounds into sound files.</summary>
public sealed class SoundStep : IContentStep
{
    const int EffectRate = 96000;
    const int MusicRate = 112000;

    public string Name => "sounds";

    public void Run(ContentBuild build)
    {
        var output = new OutputFolder(Path.Combine(build.Output, "sounds"));
        var sounds = new List<Action>();
        foreach (var file in build.Files("sounds", "effects*.txt"))
        {
            Place(() =>
            {
                var script = new SoundScript(file);
                sounds.AddRange(
                    script.Names.Select<string, Action>(name =>
                        () =>
                            Write(build, output, "sound", name, file, () =>
                                OggOpus.Write(script.Play(name, out var loops), EffectRate, loops)
                            )
                    )
                );
            });
        }
        // Music takes longest and goes first, so that no core is left with it at the end.
        foreach (var file in build.Files("sounds", "music*.txt"))
        {
            Place(() =>
            {
                var score = new Score(file);
                sounds.InsertRange(
                    0,
                    score.Names.Select<string, Action>(name =>
                        () =>
                            Write(build, output, "music", name, file, () =>
                                OggOpus.Write(score.Play(name, out var entrances), MusicRate, loop: true, entrances)
                            )
                    )
                );
            });
        }
        // The actions run after the Place around their script has returned, so a fault in playing
        // needs this second one to be reported with its file and line.
        build.ForEach(sounds, sound => Place(sound));
        output.RemoveOthers();
    }

    static void Write(ContentBuild build, OutputFolder output, string folder, string name, string file, Func<byte[]> play)
    {
        // The key holds the name and the whole script, so editing one sound makes all sounds of
        // that script anew, while other scripts still come from the cache.
        output.Write($"{folder}/{name}.ogg", build.Cache.GetOrMake("sound", [name, File.ReadAllBytes(file)], play, typeof(SoundScript)));
        // Stands outside play, so that a sound from the cache is offered too.
        build.Names.Offer(NameKind.Sound, name);
    }

    static void Place(Action work)
    {
        try
        {
            work();
        }
        catch (SoundException fault)
        {
            throw new SourceException(fault.File, fault.Line, fault.Message);
        }
    }
}
