using System.Globalization;
using System.Net;
using System.Net.Sockets;

/// <summary>Whether the network must prove itself before a video is fetched, and how.</summary>
public class PingParams : Singleton<PingParams>
{
    public const string PingSwitchPrefKey = "pingSwitch";

    const string ServerKey = "ad_download_network_func_special_control";

    bool _isServerBack;
    bool _serverSwitch;

    public bool IsInitial { get; set; }

    public string Ip { get; private set; } = "";

    /// <summary>Seconds of a test, of the longest wait for one answer, between two questions, and between two tests.</summary>
    public float TestTime { get; private set; }

    public float Timeout { get; private set; }

    public float PingInterval { get; private set; }

    public float TestCd { get; private set; }

    /// <summary>Milliseconds; a faster network is good enough.</summary>
    public float PingThreshold { get; private set; }

    public Action<float>? ResultCallBack { get; private set; }

    public void Initial(Action<float> onResult)
    {
        ResultCallBack = onResult;
        Ip = GetPingIp() ?? "";
        TestTime = SafeGetConstantFloat("PING_TEST_TIME", 3);
        Timeout = SafeGetConstantFloat("PING_TIMEOUT", 1);
        PingInterval = SafeGetConstantFloat("PING_INTERVAL", 0.5f);
        PingThreshold = SafeGetConstantFloat("PING_THRESHOLD", 300);
        TestCd = SafeGetConstantFloat("PING_TEST_CD", 60);
        IsInitial = Ip.Length > 0;
    }

    /// <summary>The server's word is taken once; until it comes, the last start's counts.</summary>
    public bool GetPingSwitch()
    {
        if (_isServerBack)
            return _serverSwitch;
        var initial = PingUtil.Inst is { } util && util.pingSwitchDefaultValue;
        if (!ApplicationModel.Instance.IsSwitchDataBack)
            return Read(SettingsStore.GetText(PingSwitchPrefKey), initial);
        var text = ApplicationModel.Instance.GetSwitch(ServerKey);
        _isServerBack = true;
        _serverSwitch = Read(text, initial);
        SettingsStore.SetText(PingSwitchPrefKey, text);
        LogHub.Info("从服务器解析：" + _serverSwitch);
        return _serverSwitch;
    }

    public string? GetPingIp() => ConfConstants.Get("PING_IP_A")?.value;

    public float SafeGetConstantFloat(string key, float absent) =>
        float.TryParse(ConfConstants.Get(key)?.value, NumberStyles.Float, CultureInfo.InvariantCulture, out var value) ? value : absent;

    /// <summary>The first address of a host; empty when it has none. Asks the network and waits for its answer.</summary>
    public string ResolveHostNameToIp(string host, out int family)
    {
        family = -1;
        if (IPAddress.TryParse(host, out var literal))
        {
            family = (int)literal.AddressFamily;
            return host;
        }
        try
        {
            var found = Dns.GetHostAddresses(host)
                .FirstOrDefault(static a => a.AddressFamily is AddressFamily.InterNetwork or AddressFamily.InterNetworkV6);
            if (found == null)
                return "";
            family = (int)found.AddressFamily;
            return found.AddressFamily == AddressFamily.InterNetwork
                ? found.ToString()
                : string.Join(':', Convert.ToHexStringLower(found.GetAddressBytes()).Chunk(4).Select(static part => new string(part)));
        }
        catch (SocketException)
        {
            return "";
        }
    }

    static bool Read(string text, bool absent) =>
        text switch
        {
            "0" => false,
            "1" => true,
            _ => absent,
        };
}
