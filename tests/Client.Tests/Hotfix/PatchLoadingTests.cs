/*
 * Follows a patch from its file through hotMgr.Init to ReleaseAll. Tests put signed or damaged
 * files at the Packaged and Downloaded paths first, since Init chooses among what it finds there.
 * Which one it took is read from the log in Lines, and whether it is at work from
 * Md5Util.Md5SumFile, whose result starts with "patched" while the patch's hook is in place.
 */
using System.Runtime.CompilerServices;
using System.Security.Cryptography;
using Orvex;
using Orvex.Engine;

public sealed class PatchLoadingTests : PatchTest
{
    [Fact]
    public void A_patch_is_loaded_in_order_and_taken_out_again()
    {
        Store(Packaged, Signed());
        hotMgr.Init();

        Assert.Equal(
            ["[hotMgr] InitHotModule", "[ResLoad] filePath:" + Packaged, "hotApp made", "hook Init, patched: True", "hotApp Init"],
            Lines.Select(line => line.Replace('\\', '/'))
        );
        Assert.StartsWith("patched ", Md5Util.Md5SumFile("none"));
        // The null stands where an instance would go, and the rest are the method's arguments:
        // "ab" three times.
        Assert.Equal("ababab", hotMgr.appdomain!.Invoke("hot.hotApp", "Greet", null, "ab", 3));
        Assert.Equal(true, hotMgr.appdomain!.Invoke("hot.hotApp", "IsLoaded", null));

        Lines.Clear();
        hotMgr.ReleaseAll();
        // The patch's own code shuts down before its hook is removed.
        Assert.Equal(["hotApp ReleaseAll", "hook Release"], Lines);
        Assert.Equal("", Md5Util.Md5SumFile("none"));
        Assert.Null(hotMgr.appdomain);
    }

    [Fact]
    public void The_patch_reads_messages_that_only_it_knows()
    {
        Store(Packaged, Signed());
        hotMgr.Init();
        Assert.Equal("3301 7", hotMgr.ParseMessage(3301, new byte[] { 7 })!.ToString());
    }

    [Fact]
    public void A_patch_on_trial_must_be_signed_and_goes_first_in_a_development_build()
    {
        Store(Packaged, Signed(number: 2));
        Store(Downloaded, Signed());
        TrialPatch.Store(File.ReadAllBytes(Downloaded));
        // One byte more spoils the signature, so storing this as a trial must throw. The file is
        // then deleted so that no download takes part in the choice.
        Store(Downloaded, [.. Signed(), 0]);
        Assert.Throws<InvalidDataException>(() => TrialPatch.Store(File.ReadAllBytes(Downloaded)));
        File.Delete(Downloaded);

        hotMgr.Init();
        // Compared with IsAllowed rather than true, so the test holds in builds that permit trials
        // and in those that don't.
        Assert.Equal(TrialPatch.IsAllowed, Lines.Contains("[ResLoad] filePath:" + TrialPatch.FilePath));
        Assert.Equal((true, false), (TrialPatch.Delete(), TrialPatch.Delete()));
    }

    [Fact]
    public void Loading_twice_changes_nothing()
    {
        Store(Packaged, Signed());
        hotMgr.Init();
        var first = hotMgr.appdomain;
        Lines.Clear();

        hotMgr.Init();

        Assert.Same(first, hotMgr.appdomain);
        Assert.Equal(["[hotMgr] Init appdomain is not null"], Lines);
    }

    [Fact]
    public void A_released_patch_leaves_the_memory()
    {
        Store(Packaged, Signed());
        // Only a weak reference comes back. The method isn't inlined, so no hidden reference on
        // this frame can keep the patch alive.
        var entry = LoadAndRelease();
        for (var i = 0; i < 20 && entry.IsAlive; i++)
        {
            GC.Collect();
            GC.WaitForPendingFinalizers();
        }
        Assert.False(entry.IsAlive);

        [MethodImpl(MethodImplOptions.NoInlining)]
        static WeakReference LoadAndRelease()
        {
            hotMgr.Init();
            // Puts the hook to use once, so the release is tested on a patch that has really run.
            Md5Util.Md5SumFile("");
            var entry = new WeakReference(hotMgr.RefType!.Instance);
            hotMgr.ReleaseAll();
            return entry;
        }
    }

    [Fact]
    public void A_downloaded_patch_comes_before_the_packaged_one()
    {
        Store(Packaged, Signed(2));
        Store(Downloaded, Signed(3));
        hotMgr.Init();
        Assert.Contains("[ResLoad] filePath:" + Downloaded, Lines);
    }

    /// <summary>
    /// Each case pairs the expected reason with a function, so the bytes are made only when the
    /// test runs. They cover a flipped bit, a missing last byte, another key, a plain library, an
    /// empty file and a patch for another client version.
    /// </summary>
    public static TheoryData<string, Func<byte[]>> Untrusted =>
        new()
        {
            { "its signature is not valid", () => Changed(Signed(9), at: 300) },
            { "its signature is not valid", () => Signed(9)[..^1] },
            { "its signature is not valid", () => Foreign() },
            { "it is no patch", () => File.ReadAllBytes(Path.Combine(AppContext.BaseDirectory, "SamplePatch.dll")) },
            { "it is no patch", () => [] },
            { "it is for client 0.9.0", () => Signed(9, "0.9.0") },
        };

    [Theory]
    [MemberData(nameof(Untrusted), DisableDiscoveryEnumeration = true)]
    public void An_untrusted_download_is_refused_and_the_packaged_patch_serves(string reason, Func<byte[]> download)
    {
        Store(Packaged, Signed());
        Store(Downloaded, download());

        hotMgr.Init();

        // The refusal is reported once with its reason, and loading goes on with the packaged
        // patch.
        Assert.Contains(reason, Assert.Single(TakeErrors()));
        Assert.Contains("[ResLoad] filePath:" + Packaged, Lines);
        Assert.StartsWith("patched ", Md5Util.Md5SumFile(""));
    }

    [Fact]
    public void A_download_older_than_the_package_is_refused()
    {
        Store(Packaged, Signed(5));
        Store(Downloaded, Signed(4));
        // The download is validly signed, so only its number, 4 against 5, rules it out.
        hotMgr.Init();
        Assert.Contains("[ResLoad] filePath:" + Packaged, Lines);
    }

    [Fact]
    public void A_newer_patch_stays_when_an_older_one_is_offered_again()
    {
        Store(Packaged, Signed(1));
        Store(Downloaded, Signed(5));
        hotMgr.Init();
        hotMgr.ReleaseAll();
        // Number 5 was kept in a place of its own when it was loaded, so overwriting the download
        // with 3 doesn't lose it.
        Store(Downloaded, Signed(3));

        hotMgr.Init();
        Assert.Contains("[ResLoad] filePath:" + PlatformResLoad.KeptPath, Lines);
    }

    [Fact]
    public void Without_any_patch_the_game_goes_on()
    {
        hotMgr.Init();

        // Even with nothing to load an appdomain exists, so later calls have something to address
        // and ReleaseAll something to clear.
        Assert.NotNull(hotMgr.appdomain);
        Assert.Equal(2, TakeErrors().Count);
        Assert.Equal("", Md5Util.Md5SumFile("none"));
        hotMgr.ReleaseAll();
        Assert.Null(hotMgr.appdomain);
    }

    static byte[] Changed(byte[] patch, int at)
    {
        // Flips the lowest bit in the given array itself, which must be longer than the index.
        patch[at] ^= 1;
        return patch;
    }

    static byte[] Foreign()
    {
        // A fresh key with the right client version leaves the signature as the only thing wrong.
        using var key = ECDsa.Create(ECCurve.NamedCurves.nistP256);
        return new PatchFile(PatchTrust.ClientVersion, 9, [1, 2, 3]).Sign(key);
    }
}
