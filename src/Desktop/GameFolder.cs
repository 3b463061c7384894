using System.Globalization;
using Orvex.Engine;

namespace Kettlehelm;

/// <summary>The folder of all that the game itself keeps. Where it may not write there, nobody could even sign in.</summary>
static class GameFolder
{
    const int DiskFull = 28;

    /// <summary>Where each user of the disk has a share of it.</summary>
    const int ShareUsedUp = 122;

    const int ShareUsedUpOnMac = 69;
    const int DiskFullOnWindows = unchecked((int)0x80070070);
    const float SecondsBetweenLooks = 1;

    /// <summary>Tells the player what is wrong with it, until that is mended. False if they leave instead.</summary>
    public static bool Check(GameWindow window)
    {
        while (FindFault() is { } fault)
        {
            LogHub.Info($"The game can't use {Folders.Data}: {fault}");
            var nextLook = Clock.RealTime + SecondsBetweenLooks;
            StartNote.Show(window, Advice(fault), () =>
            {
                if (Clock.RealTime < nextLook)
                    return false;
                nextLook = Clock.RealTime + SecondsBetweenLooks;
                return FindFault() != fault;
            });
            if (EngineLoop.QuitRequested)
                return false;
        }
        return true;
    }

    /// <summary>The key of the text that says what keeps the game from writing there; null if nothing does.</summary>
    internal static string? FindFault()
    {
        var probe = Path.Combine(Folders.Data, $"probe-{Environment.ProcessId}");
        try
        {
            Directory.CreateDirectory(Folders.Data);
            File.WriteAllBytes(probe, new byte[4096]);
            File.Delete(probe);
            // Those of another user: somebody has played with an administrator's rights.
            foreach (var file in Directory.EnumerateFiles(Folders.Data))
                Open(file);
            return null;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return KeyOf(e);
        }
    }

    /// <summary>Tells a player who is in the game already why something could not be written there.</summary>
    public static void Tell(Exception fault)
    {
        LogHub.Warning($"The game can't write into {Folders.Data}: {fault.Message}");
        TipManager.SystemDialog(
            Game.Text("trouble_title"),
            Game.Text(KeyOf(fault), ServerTrouble.Told(Folders.Data)),
            "UI_Window_HeroLevelUpResult_04",
            TipManager.HideSystemDialog,
            false
        );
    }

    static string KeyOf(Exception fault) =>
        fault.HResult is DiskFull or ShareUsedUp or ShareUsedUpOnMac or DiskFullOnWindows ? "trouble_disk_full" : "trouble_no_rights";

    static void Open(string file)
    {
        try
        {
            File.OpenHandle(file, FileMode.Open, FileAccess.ReadWrite, FileShare.ReadWrite | FileShare.Delete).Dispose();
        }
        catch (IOException)
        {
            // Another game is using it.
        }
    }

    /// <summary>In the system's language: which one the player has chosen may stand where nobody can read it.</summary>
    static string Advice(string fault)
    {
        CPathManager.Instance.InitPath(null);
        ConfKey.Init();
        var text = ConfKey.Get(fault)!;
        ConfKey.Clear();
        return string.Format(
            CultureInfo.InvariantCulture,
            SystemLanguage.Choose(text.English!, text.German!, text.French!, text.Spanish!),
            ServerTrouble.Told(Folders.Data)
        );
    }
}
