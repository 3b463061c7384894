/*
 * Checks that the servers handle the requests that the client and the patch can build, without
 * running either. It reads the compiled assemblies and collects the message classes that their
 * instructions create or test for. What is created must then be found among the requests that the
 * domains register or the classes that the servers tell apart.
 */
extern alias servers;
using Microsoft.Extensions.Logging.Abstractions;
using Mono.Cecil;
using Mono.Cecil.Cil;
using msg;
using servers::Kettlehelm.Servers;
using servers::Kettlehelm.Servers.Game;

namespace Kettlehelm.Journeys;

public sealed class EveryRequestTests
{
    /// <summary>Also those that no journey happens to send.</summary>
    [Fact]
    public void The_servers_know_every_request_that_game_or_patch_can_make()
    {
        // The domains are built only to be asked for the keys of their requests, which the codec
        // turns into class names comparable with those from the assemblies.
        var ofDomains = Domains
            .All(new ServerSettings { DataFolder = Path.GetTempPath() }, static () => "", NullLogger.Instance)
            .SelectMany(static domain => domain.Requests.Keys)
            .Select(MessageCodec.NameOf);
        // Login and chat tell their messages apart by class; the game master is there only for tests.
        var byClass = Requests("Servers.dll", OpCodes.Isinst);
        var made = Requests("Client.dll", OpCodes.Newobj).Union(Requests("Patch.dll", OpCodes.Newobj)).ToList();

        // Guards the next assertion: if the scan found nothing, an empty list would pass it.
        Assert.Contains(nameof(CSItemUse), made);
        Assert.Empty(made.Except(ofDomains).Except(byClass).Except([nameof(CSGmCmd)]));
    }

    /// <summary>
    /// Names the CS classes of the msg namespace that appear with the given instruction, repeats
    /// included. Isinst carries the type itself, while Newobj carries a constructor, whose
    /// declaring type is taken instead.
    /// </summary>
    static List<string> Requests(string assembly, OpCode use)
    {
        using var module = ModuleDefinition.ReadModule(Path.Combine(AppContext.BaseDirectory, assembly));
        return
        [
            .. module
                .GetTypes()
                .SelectMany(static type => type.Methods)
                .Where(static method => method.HasBody)
                .SelectMany(static method => method.Body.Instructions)
                .Where(step => step.OpCode == use)
                .Select(static step => step.Operand as TypeReference ?? ((MemberReference)step.Operand).DeclaringType)
                .Where(static type => type.Namespace == nameof(msg) && type.Name.StartsWith("CS", StringComparison.Ordinal))
                .Select(static type => type.Name),
        ];
    }
}
