/*
 * Wraps a list and raises OnChange after the setter, Add, Insert and Clear have altered it, even
 * if the new item equals the old or the list was already empty.
 */
using System.Collections;

namespace Orvex.UI;

/// <summary>A list that tells of its changes.</summary>
public sealed class ListCollection<T> : IReadOnlyList<T>
{
    readonly List<T> items = [];

    public event EventHandler? OnChange;

    public int Count => items.Count;

    public T this[int index]
    {
        get => items[index];
        set
        {
            items[index] = value;
            Changed();
        }
    }

    public void Add(T value)
    {
        items.Add(value);
        Changed();
    }

    public void Insert(T value, int index)
    {
        items.Insert(index, value);
        Changed();
    }

    /// <summary>The one change that is made silently.</summary>
    public bool Remove(T value) => items.Remove(value);

    public void Clear()
    {
        items.Clear();
        Changed();
    }

    public bool Contains(T value) => items.Contains(value);

    /// <summary>
    /// The inner list's own enumerator: changing the collection inside a foreach, even by the
    /// silent Remove, can make the next step throw.
    /// </summary>
    public IEnumerator<T> GetEnumerator() => items.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    void Changed() => OnChange?.Invoke(this, EventArgs.Empty);
}
