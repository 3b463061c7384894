/*
 * Builds table bytes in memory for the ReadStream tests, field after field in the order of the
 * calls.
 */
using System.Text;

/// <summary>Writes the fields of a table file.</summary>
sealed class TableBytes
{
    readonly MemoryStream stream = new();

    public void Write(int value) => stream.Write(BitConverter.GetBytes(value));

    /// <summary>
    /// The argument's type picks the width, so counts must be cast to short.
    /// </summary>
    public void Write(short value) => stream.Write(BitConverter.GetBytes(value));

    public void Write(params string[] texts)
    {
        foreach (var text in texts)
        {
            var bytes = Encoding.UTF8.GetBytes(text);
            // The length counts UTF-8 bytes, not characters.
            Write((short)bytes.Length);
            stream.Write(bytes);
        }
    }

    public byte[] ToArray() => stream.ToArray();
}
