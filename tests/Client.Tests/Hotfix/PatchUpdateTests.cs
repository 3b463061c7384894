/*
 * Runs a whole update against a local file server and checks which of two patches the game loads
 * afterwards. The packaged patch has number 1, and the published one is offered through a file
 * list with its hash and size. The test itself drives the update until the callback fires, and
 * only then calls hotMgr.Init.
 */
using System.Security.Cryptography;
using System.Text;
using Orvex;
using Orvex.Engine;

/// <summary>The content server has another patch than the one that the game came with.</summary>
public sealed class PatchUpdateTests : PatchTest
{
    /// <summary>
    /// Used both as the entry in the file list and to recognise the request for the patch.
    /// </summary>
    const string Name = "assets/gameassets/materials/" + hotMgr.ResName;

    // This game has a patch and no configuration.
    public PatchUpdateTests() => GameConfigManager.EditedProject = Folders.Data;

    [Theory]
    [InlineData(2, true)]
    [InlineData(0, false)]
    public void A_published_patch_is_fetched_and_loaded_unless_it_is_older(int number, bool takesOver)
    {
        Store(Packaged, Signed(1));
        // Store does the bundling here. The bytes are read back so that hash, size and served
        // content agree.
        Store(Path.Combine(Folders.Data, "published"), Signed(number));
        var published = File.ReadAllBytes(Path.Combine(Folders.Data, "published"));
        var list =
            $"""<FileList><files><file file="{Name}" md5="{Convert.ToHexString(MD5.HashData(published))}" size="{published.Length}"/></files></FileList>""";
        // Requests other than those for the patch and the list get an empty bundle, so they
        // succeed without adding content.
        using var server = new FileServer(
            (_, path) =>
                path.EndsWith(Name) ? (200, published)
                : path.EndsWith("filelist_inner.xml") ? (200, Encoding.UTF8.GetBytes(list))
                : (200, new BundleFile().ToBytes())
        );
        GlobalConstants.AssetTestUrl = GlobalConstants.AssetOnlineUrl = server.Address;

        var isComplete = false;
        ResourcesUpdateManager.Instance.StartUpdate(() => isComplete = true);
        Patience.Until(
            () => isComplete,
            static () =>
            {
                // The waiting loop moves the engine and the downloads forward itself, without a
                // pause between rounds.
                EngineLoop.Step(0.05f);
                DownloadManager.Instance.Update();
            },
            pause: 0
        );

        hotMgr.Init();
        // Number 2 beats the packaged 1, so the downloaded path is logged. Number 0 loses, and the
        // packaged path is.
        Assert.Contains("[ResLoad] filePath:" + (takesOver ? Downloaded : Packaged), Lines);
        Assert.StartsWith("patched ", Md5Util.Md5SumFile(""));
    }
}
