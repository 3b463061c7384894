/*
 * Ciphers bytes in place by XOR with a key stream drawn from a shuffled 256-byte table. SetKey
 * builds the table and Transform keeps swapping its entries, so the stream runs on from call to
 * call. Two instances stay in step only while both pass the same number of bytes after the same
 * key.
 */
namespace Orvex.Net;

/// <summary>A running key stream over what passes. Lets everything through unchanged until it has a key.</summary>
sealed class Rc4
{
    readonly byte[] state = new byte[256];
    int first;
    int second;

    public bool HasKey { get; private set; }

    public void SetKey(ReadOnlySpan<byte> key)
    {
        // An empty key leaves the current state as it is; further down it would divide by zero.
        if (key.IsEmpty)
            return;
        for (var i = 0; i < state.Length; i++)
            state[i] = (byte)i;
        for (int i = 0, j = 0; i < state.Length; i++)
        {
            j = (j + state[i] + key[i % key.Length]) & 255;
            (state[i], state[j]) = (state[j], state[i]);
        }
        // Starting from zero makes equal keys give equal streams.
        first = 0;
        second = 0;
        HasKey = true;
    }

    public void Transform(Span<byte> data)
    {
        if (!HasKey)
            return;
        foreach (ref var value in data)
        {
            first = (first + 1) & 255;
            second = (second + state[first]) & 255;
            (state[first], state[second]) = (state[second], state[first]);
            value ^= state[(state[first] + state[second]) & 255];
        }
    }
}
