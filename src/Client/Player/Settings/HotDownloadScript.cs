using System.Collections;
using System.Text.RegularExpressions;
using Orvex;

/// <summary>The panel of the game masters' window that fetches a patch to try. It goes on when the panel is hidden.</summary>
public class HotDownloadScript : BoundWindow
{
    const string AddressKey = "HotFixDllAddress";
    const string Byte = @"(25[0-5]|2[0-4]\d|[01]?\d?\d)";

    InputField inputField = null!;
    Text statusText = null!;

    public HotDownloadScript(SceneObject panel) => ViewRoot = panel;

    /// <summary>A machine's number stands for the patch at the root of its web server.</summary>
    public static string UrlOf(string address) =>
        Regex.IsMatch(address, $@"({Byte}\.){{3}}{Byte}") && !address.Contains("://")
            ? $"https://{address.Trim()}/{TrialPatch.FileName}"
            : address.Trim();

    public static void DeletePatch() => Tell(TrialPatch.Delete() ? "清除成功" : "没有发现热更代码");

    protected override void OnInit()
    {
        base.OnInit();
        inputField = Bind<InputField>("InputField_Order");
        statusText = Bind<Text>("HotDownload_StatusText");
        BindButton("GameButton_Ok", () => RunTimer.Instance.StartRoutine(DowmloadImp(inputField.Text)));
        BindButton("GameButton_HotDownloadClosed", () => IsActive = false);
        inputField.Text = SettingsStore.GetText(AddressKey);
        IsActive = false;
    }

    IEnumerator DowmloadImp(string address)
    {
        if (!Uri.TryCreate(UrlOf(address), UriKind.Absolute, out var url) || url.Scheme != Uri.UriSchemeHttps)
        {
            statusText.Content = "Patches are only fetched from https addresses.";
            yield break;
        }
        var request = new WebRequest(url.AbsoluteUri)
        {
            OnProgress = (_, done, all) => statusText.Content = $"{(all > 0 ? (float)done / all : 0):P1}",
        };
        statusText.Content = $"{0f:P1}";
        yield return request.Send();

        if (request.State == WebState.Finished && request.StatusCode == (int)System.Net.HttpStatusCode.OK)
            Keep(address, request.Bytes);
        else
            statusText.Content = request.Error?.Message ?? $"The server answers with {request.StatusCode}.";
    }

    void Keep(string address, byte[] patch)
    {
        try
        {
            TrialPatch.Store(patch);
        }
        catch (Exception e) when (e is InvalidDataException or IOException or UnauthorizedAccessException)
        {
            statusText.Content = $"The patch is refused: {e.Message}";
            return;
        }
        SettingsStore.SetText(AddressKey, address);
        LogHub.Info(
            $"[Window_Gm] download hot script stream{TrialPatch.FileName} dll.length:{patch.Length} dirpath:{CPathManager.Instance.persistentDataPath}"
        );
        statusText.Content = "下载完成!";
        Tell("下载完成,路径 " + TrialPatch.FilePath);
    }

    static void Tell(string message) => Dialogs.Tell(null, message);
}
