/*
 * Small types that between them cover many shapes of C# member: overloads, in, ref and out
 * parameters, an explicit interface member, an event, an async method, an iterator, a local
 * function, a private nested type, and generic, nested and namespaced classes. Their results are
 * simple enough to work out by hand. In Sample the field seed feeds Seed, Later, Numbers and
 * Total, so the constructor that was used decides what those give.
 */
using System.Numerics;

public interface INamed
{
    string FullName { get; }
}

public class SampleBase(string origin)
{
    public string Origin { get; } = origin;

    public virtual int Weigh(in Vector3 size) => (int)size.X;
}

public class Sample : SampleBase, INamed
{
    /// <summary>
    /// Set before any constructor body runs: Sample(int) leaves it at 5, and Sample() then makes it
    /// 6.
    /// </summary>
    int seed = 5;

    /// <summary>
    /// A start of 0 counts as "below", since only numbers above 0 give "above".
    /// </summary>
    public Sample(int start)
        : base(start > 0 ? "above" : "below") => Start = start;

    public Sample()
        : this(1) => seed = 6;

    public event Action? Changed;

    public int Start { get; }
    public int Seed => seed;
    public string Title { get; init; } = "none";
    string INamed.FullName => "Sample " + Title;

    public override int Weigh(in Vector3 size) => (int)(size.X + size.Y);

    public bool Find(List<int> ids, out int id)
    {
        // The count goes out, not an element, and the result is true even for an empty list.
        id = ids.Count;
        return true;
    }

    public int Find(string name) => name.Length;

    public int Find(int a, int b) => a + b;

    public void Count(ref int number) => number++;

    public DayOfWeek? Day(DateTime date) => date.DayOfWeek;

    public T Pick<T>(T[] items, ref int index, out string text)
    {
        text = "own";
        return items[index];
    }

    public async Task<string> Later(string text)
    {
        await Task.Yield();
        return text + seed;
    }

    /// <summary>
    /// Nothing runs until somebody enumerates, and Changed is raised only when a second element is
    /// asked for: a caller that stops after the first never raises it.
    /// </summary>
    public IEnumerable<int> Numbers()
    {
        yield return seed;
        Changed?.Invoke();
    }

    /// <summary>
    /// For [1, 2] and a seed of 5 this gives 2 + 4 + 5 = 11.
    /// </summary>
    public int Total(int[] numbers)
    {
        return numbers.Sum(number => Twice(number)) + seed;
        int Twice(int number) => number * 2;
    }

    public int Open() => Hidden(new Secret(3)).Number;

    Secret Hidden(Secret secret) => secret;

    record struct Secret(int Number);

    public static string Fail(string reason)
    {
        throw new InvalidOperationException(reason);
    }
}

public class SampleComponent : Orvex.Engine.Component
{
    public int Value() => 1;
}

public class UnpatchedSample
{
    public int Value() => 1;
}

public class ConfSample
{
    public int Value() => 1;
}

public class GenericSample<T>
{
    public int Value() => 1;
}

public class SampleAttribute : Attribute
{
    public int Value() => 1;
}

public struct SampleStruct
{
    public readonly int Value() => 1;
}

public class Outer
{
    public class Nested
    {
        public int Value() => 1;
    }
}

namespace Framework
{
    public class InNamespace
    {
        public int Value() => 1;
    }
}
