using System.Buffers;

/// <summary>Messages that wait in the settings until they can be told, also over the end of the game.</summary>
static class KeptMessages
{
    /// <summary>Null when there is none. One that can't be read is given up: it must not keep the player out.</summary>
    public static msg_base? Read(string key, int id)
    {
        try
        {
            return SettingsStore.GetText(key) is { Length: > 0 } kept ? MessageCodec.Decode(id, Convert.FromBase64String(kept)) : null;
        }
        catch (Exception e)
        {
            LogHub.Warning($"The setting {key} can't be read: {e.Message}");
            SettingsStore.Delete(key);
            return null;
        }
    }

    /// <summary>Written one after the other they are one message, in which the last word on each field counts.</summary>
    public static void Write(string key, params msg_base?[] messages)
    {
        var bytes = new ArrayBufferWriter<byte>();
        foreach (var message in messages.OfType<msg_base>())
            MessageCodec.Encode(message, bytes);
        SettingsStore.SetText(key, Convert.ToBase64String(bytes.WrittenSpan));
    }
}
