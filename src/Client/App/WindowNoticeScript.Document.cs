/*
 * Parses a notice and checks it against the current time, so that the window gets either a Param
 * to show or null. Both times go through Time, whose failures Read turns into null.
 */
using System.Globalization;
using System.Text.Json;

public partial class WindowNoticeScript
{
    /// <summary>A notice of the operators.</summary>
    /// <param name="endTime">Unix milliseconds.</param>
    public sealed record Param(string? Title, long endTime, string content, string url)
    {
        /// <summary>The notice of a document; null when the document is none or isn't valid now.</summary>
        public static Param? Read(string json)
        {
            try
            {
                using var document = JsonDocument.Parse(json);
                var notice = document.RootElement;
                var from = Time(notice, "createTime");
                var to = Time(notice, "invalidTimer");
                var now = TimeHelper.GetCurrentUTC();
                // Both ends count as valid: with times 1000 and 2000, a notice passes at 2000 and
                // is dropped at 2001.
                return now < from || now > to
                    ? null
                    : new(
                        null,
                        to,
                        notice.GetProperty("noticeContent").GetString() ?? "",
                        notice.GetProperty("noticeUrl").GetString() ?? ""
                    );
            }
            catch (Exception e)
                when (e is JsonException or KeyNotFoundException or FormatException or InvalidOperationException or OverflowException)
            {
                return null;
            }
        }

        /// <summary>
        /// ToString takes a JSON number and a quoted one alike; a JSON null becomes empty text and
        /// fails with FormatException.
        /// </summary>
        static long Time(JsonElement notice, string name) => long.Parse(notice.GetProperty(name).ToString(), CultureInfo.InvariantCulture);
    }
}
