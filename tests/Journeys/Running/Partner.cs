using System.Diagnostics;
using System.Reflection;
using System.Text.Json;

namespace Kettlehelm.Journeys;

/// <summary>
/// The other process of a journey for two. Each can call the public methods of the other's machine, and answers such calls while it
/// waits for its own answer. So only one of them runs at a time, as if they were one thread.
/// </summary>
sealed class Partner(Machine own, TextReader input, TextWriter output, Process? process = null) : IDisposable
{
    public static readonly JsonSerializerOptions Json = new() { IncludeFields = true };

    /// <summary>Starts this program once more.</summary>
    public static Partner Start(Machine own, params string[] arguments)
    {
        var process = Seat.Open(arguments);
        return new(own, process.StandardOutput, process.StandardInput, process);
    }

    /// <summary>The process that has started this one. Whatever else is printed from now on goes to the errors.</summary>
    public static Partner Starter(Machine own)
    {
        var starter = new Partner(own, Console.In, Console.Out);
        Console.SetOut(Console.Error);
        return starter;
    }

    public void Ask(string method, params object[] arguments) => Ask<object>(method, arguments);

    public T Ask<T>(string method, params object[] arguments)
    {
        Write(new(method, [.. arguments.Select(Pack)]));
        var answer = AwaitAnswer() ?? throw new JourneyFault("The other game has crashed.");
        return answer.Failure is null ? answer.Values[0].Deserialize<T>(Json)! : throw new JourneyFault(answer.Failure);
    }

    /// <summary>Answers calls until the other hangs up.</summary>
    public void Serve() => AwaitAnswer();

    public void Dispose()
    {
        output.Dispose();
        process?.WaitForExit();
        process?.Dispose();
    }

    static JsonElement Pack(object? value) => JsonSerializer.SerializeToElement(value, Json);

    Message? AwaitAnswer()
    {
        while (input.ReadLine() is { } line)
        {
            var message = JsonSerializer.Deserialize<Message>(line)!;
            if (message.Method is null)
                return message;
            Write(Answer(own.GetType().GetMethod(message.Method)!, message.Values));
        }
        return null;
    }

    Message Answer(MethodInfo method, JsonElement[] values)
    {
        var arguments = values.Zip(method.GetParameters(), static (value, parameter) => value.Deserialize(parameter.ParameterType, Json));
        try
        {
            return new(null, [Pack(method.Invoke(own, BindingFlags.DoNotWrapExceptions, null, [.. arguments], null))]);
        }
        catch (Exception e)
        {
            return new(null, [], e is JourneyFault ? e.Message : e.ToString());
        }
    }

    void Write(Message message) => output.WriteLine(JsonSerializer.Serialize(message));

    /// <param name="Method">What is called; null in an answer.</param>
    sealed record Message(string? Method, JsonElement[] Values, string? Failure = null);
}
