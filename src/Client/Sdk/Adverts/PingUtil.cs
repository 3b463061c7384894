/*
 * Pings one address again and again for a set time and hands the mean answer time, in
 * milliseconds, to the callback held by PingParams. PingParams.Initial must have run first, as it
 * supplies the address, the times and the callback. StartTestPing clears the shared counters and
 * starts the routine SendPing, which polls the task from Ask between waits, so the game keeps
 * running meanwhile.
 */
using System.Collections;
using System.Net.NetworkInformation;

/// <summary>Measures how fast the network answers.</summary>
public class PingUtil : ComponentSingleton<PingUtil>
{
    /// <summary>
    /// Milliseconds, used both as the ping's own limit and as the time counted for a lost answer.
    /// One loss weighs heavily: three answers of 50 and one loss average 2537.25, far above the
    /// default threshold of 300.
    /// </summary>
    public const float TimeoutPing = 9999;

    /// <summary>
    /// Far enough back that the pause between tests is over even when the clock stands near 0.
    /// </summary>
    const float LongAgo = -999999;
    const float _checkInterval = 0.05f;

    /// <summary>Whether videos wait for a test until the server has said so or not.</summary>
    public bool pingSwitchDefaultValue;

    double _startTestTime;
    double _beginCdTime = LongAgo;
    int _pingNum;
    float _totalPing;

    /// <summary>Tests the network for a while, unless the last test was just now.</summary>
    public void StartTestPing()
    {
        var test = PingParams.Instance;
        // The pause counts from the start of the last test, not from its end.
        if (!test.IsInitial || Clock.RealTime - _beginCdTime < test.TestCd)
            return;
        LogHub.Info($"start ping test IP:{test.Ip} 测试时长{test.TestTime} 超时{test.Timeout}");
        _pingNum = 0;
        _totalPing = 0;
        _startTestTime = _beginCdTime = Clock.RealTime;
        StartRoutine(SendPing());
    }

    /// <summary>Allows the next test at once.</summary>
    public void Reset() => _beginCdTime = LongAgo;

    IEnumerator SendPing()
    {
        var test = PingParams.Instance;
        do
        {
            LogHub.Info("发送ping......");
            var answer = Ask(test.Ip);
            // Waits in steps of 0.05 seconds until the answer is there or the timeout, in seconds,
            // has passed. A late task is left to finish alone and its result is ignored.
            for (var sent = Clock.RealTime; !answer.IsCompleted && Clock.RealTime - sent <= test.Timeout; )
                yield return Wait.Seconds(_checkInterval);
            // Result is read only from a finished task, so it can't block the game.
            var time = answer.IsCompletedSuccessfully ? answer.Result : TimeoutPing;
            LogHub.Info($"ping.time:{time}");
            _totalPing += time;
            _pingNum++;
            yield return Wait.Seconds(test.PingInterval);
        } while (Clock.RealTime - _startTestTime < test.TestTime);
        // The loop body runs at least once, so the count is never 0 here.
        test.ResultCallBack?.Invoke(_totalPing / _pingNum);
    }

    static async Task<float> Ask(string address)
    {
        using var ping = new Ping();
        try
        {
            var reply = await ping.SendPingAsync(address, (int)TimeoutPing).ConfigureAwait(false);
            return reply.Status == IPStatus.Success ? reply.RoundtripTime : TimeoutPing;
        }
        catch (Exception e) when (e is PingException or PlatformNotSupportedException)
        {
            return TimeoutPing;
        }
    }
}
