/*
 * Calls the servers' request handlers with randomly filled messages and checks that no goods fall
 * below zero. Learn collects numbers from the messages the player receives, by field name, and
 * NumberFor feeds many of them back through Fill and Make, so that requests often name things that
 * exist. At regular intervals the test learns from new messages, lets time pass, checks the goods
 * and refills some of them. Learning has to come before the first filling, because NumberFor draws
 * from what was told.
 */
using System.Collections;
using System.Reflection;
using Microsoft.Extensions.Logging.Abstractions;

namespace Kettlehelm.Wardens.Tests;

/// <summary>Requests that no window makes: any of them at any time, with numbers from elsewhere or from nowhere.</summary>
public sealed class MadeUpRequestTests : LonePlayerTest
{
    const int Requests = 5000;
    const int RequestsBetweenLooks = 100;
    const int LongestList = 5;

    static readonly long[] oddNumbers = [0, -1, int.MinValue, int.MaxValue, long.MaxValue];

    /// <summary>
    /// The fixed seed repeats the same draws, which helps to reproduce a failure.
    /// </summary>
    readonly Random chance = new(1);

    /// <summary>The numbers that the servers have told, by the names of their fields.</summary>
    readonly Dictionary<string, HashSet<long>> told = [];

    [Fact]
    public async Task None_of_them_fails_or_leaves_a_debt()
    {
        GrowTo(45);
        Learn(Ada.Received, "");
        var requests = Domains
            .All(Servers.Settings, static () => "", NullLogger.Instance)
            .SelectMany(static domain => domain.Requests)
            .ToArray();
        for (var i = 1; i <= Requests; i++)
        {
            var (id, answer) = Pick(requests);
            // Decoding no bytes gives an empty message of the type that belongs to this id.
            var request = MessageCodec.Decode(id, [])!;
            Fill(request);
            Servers.Host.World.Do(() => answer(Servers.Host.World.Player(Ada.Human.id), request));
            // Of 5000 requests, every hundredth goes on to the steps below, which makes 50 looks.
            if (i % RequestsBetweenLooks > 0)
                continue;
            Ada.Received.Clear();
            Learn(await Ada.All<msg_base>(), "");
            Servers.Skip(TimeSpan.FromMinutes(chance.Next(200)));
            Servers.Change(Ada, static player =>
            {
                // This has to run before the refill, which would otherwise hide a debt in gems,
                // food, iron or ore.
                Assert.DoesNotContain(GoodsOf(player), static amount => amount < 0);
                (player.Human.diamond, player.Human.food, player.Human.iron, player.Human.ore) = (5000, 50_000, 50_000, 5000);
            });
        }
    }

    static IEnumerable<long> GoodsOf(Player player) =>
        [
            player.Human.diamond,
            player.Human.food,
            player.Human.iron,
            player.Human.ore,
            player.Human.recruit,
            player.Human.pveEnergy,
            player.Human.raidEnergy,
            .. player.Get<ItemState>().Records.Select(static item => item.count),
        ];

    static IEnumerable<PropertyInfo> FieldsOf(msg_base message) =>
        message
            .GetType()
            .GetProperties()
            .Where(static field => field.CanWrite && !field.Name.EndsWith("Specified", StringComparison.Ordinal));

    /// <summary>
    /// Items of a list are filed under the list's own name, while fields of a nested message use
    /// theirs. Null, text and truth values match no branch and are passed over.
    /// </summary>
    void Learn(object? value, string name)
    {
        if (value is msg_base message)
        {
            foreach (var field in FieldsOf(message))
                Learn(field.GetValue(message), field.Name);
        }
        else if (value is IList list)
        {
            foreach (var item in list)
                Learn(item, name);
        }
        else if (value is int or long)
        {
            if (!told.TryGetValue(name, out var numbers))
                told[name] = numbers = [];
            numbers.Add(value is int small ? small : (long)value);
        }
    }

    void Fill(msg_base message)
    {
        foreach (var field in FieldsOf(message).Where(_ => chance.Next(10) > 0))
            field.SetValue(message, Make(field.PropertyType, field.Name));
    }

    object? Make(Type type, string name)
    {
        // The cast keeps the low 32 bits, so long.MaxValue becomes -1 instead of raising an
        // overflow.
        if (type == typeof(int))
            return unchecked((int)NumberFor(name));
        if (type == typeof(long))
            return NumberFor(name);
        if (type == typeof(bool))
            return chance.Next(2) == 0;
        if (type == typeof(string))
            return Pick(["", "Anna", "1,2;3"]);
        // For other value types, null makes SetValue store the type's default.
        if (type.IsValueType)
            return null;
        var made = Activator.CreateInstance(type);
        if (made is msg_base message)
            Fill(message);
        else if (made is IList list)
        {
            for (var length = chance.Next(LongestList + 1); length > 0; length--)
                list.Add(Make(type.GenericTypeArguments[0], name));
        }
        return made;
    }

    /// <summary>
    /// Of eight equal chances, one gives an odd number, two give 0 to 11, two take a number told
    /// under any field, and three take one told under this name, or 0 to 11 if there is none.
    /// </summary>
    long NumberFor(string name) =>
        chance.Next(8) switch
        {
            0 => Pick(oddNumbers),
            < 3 => chance.Next(12),
            < 5 => Pick([.. Pick([.. told.Values])]),
            _ => told.TryGetValue(name, out var numbers) ? Pick([.. numbers]) : chance.Next(12),
        };

    /// <summary>
    /// The array must not be empty: Next(0) gives 0, and there is no element to read.
    /// </summary>
    T Pick<T>(T[] choices) => choices[chance.Next(choices.Length)];
}
