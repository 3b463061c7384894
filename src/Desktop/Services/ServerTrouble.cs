using Orvex.Engine;

namespace Kettlehelm;

/// <summary>Tells the player why the servers on this machine can't run, and what they can do. It goes by itself once they do.</summary>
static class ServerTrouble
{
    static ServiceDialog? dialog;

    /// <summary>Nothing can be shown before.</summary>
    public static bool GameIsUp { get; set; }

    /// <summary>The folder in words that can be broken where a new line helps.</summary>
    public static string Told(string folder) => folder.Replace("/", "\u200B/").Replace("\\", "\u200B\\");

    /// <param name="words">What they have said last: a text's key and a colon, or anything else. Null when all is well.</param>
    /// <param name="folder">Where their data lies.</param>
    /// <param name="program">What starts them.</param>
    public static void Show(string? words, string folder, string program) =>
        EngineLoop.Post(() =>
        {
            if (words == null)
                Close();
            else if (GameIsUp && dialog is not { IsOpen: true })
                Open(words, folder, program);
        });

    static void Open(string words, string folder, string program)
    {
        var key = words.Split(':')[0];
        if (ConfKey.Get(key) != null)
            words = words[key.Length..].TrimStart(':', ' ');
        else
            key = "trouble_broken";
        LogHub.Write(LogKind.Error, $"{Game.Text(key, folder, program)}\n{words}".TrimEnd(), stack: "");
        dialog = ServiceDialog.Open("ServerTrouble", static () => { });
        dialog?.SetText("Reason", Game.Text(key, Told(folder), Told(program)));
        dialog?.OnClick("Again", dialog.Leave);
    }

    static void Close()
    {
        if (dialog is { IsOpen: true })
            dialog.Close();
        dialog = null;
    }
}
