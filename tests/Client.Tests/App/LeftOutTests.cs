/*
 * Compares the compiled code of the game and of the servers to find messages without a listener
 * and classes that nobody registers. Code walks through the instructions of one assembly and notes
 * which classes are created and which are named in a generic call or an "is". Unheard holds the
 * notes of one side against those of the other, and Unmade holds the classes of one assembly
 * against its own notes. The extern alias keeps the servers' types apart from types of the same
 * name in the game.
 */
extern alias servers;
using System.Reflection;
using Mono.Cecil;
using Mono.Cecil.Cil;
using msg;
using Orvex.UI;
using Domain = servers::Kettlehelm.Servers.Game.Domain;

/// <summary>
/// A message needs somebody who listens, and a new window, battle or domain a line in the list of its kind. Without it everything
/// compiles, and the player waits in vain.
/// </summary>
public sealed class LeftOutTests
{
    /// <summary>What a patch may use, and the game itself doesn't.</summary>
    static readonly string[] forPatches = [nameof(SCClearActivityNewStatus), nameof(SCObtainMonthReward), nameof(Window_BlackBg)];

    [Fact]
    public void Every_message_is_heard_and_every_window_battle_and_domain_is_listed()
    {
        var game = new Code(typeof(PlayerModel).Assembly);
        var servers = new Code(typeof(Domain).Assembly);
        // All faults are gathered before the assertion, so one run shows every forgotten line with
        // its place.
        string[] faults =
        [
            .. Unheard(game, "CS", servers).Select(static request => $"{request} has no On<> in a domain of the servers"),
            .. Unheard(servers, "SC", game).Select(static answer => $"{answer} has no Bind<> in a handler of the game"),
            .. game.Unmade<UIWindow>().Select(static window => $"{window} has no entry in WindowList"),
            .. game.Unmade<BattleKind>().Select(static battle => $"{battle} isn't among the BattleKinds"),
            .. servers.Unmade<Domain>().Select(static domain => $"{domain} isn't among the Domains"),
        ];
        Assert.True(faults.Length == 0, string.Join('\n', faults));
    }

    /// <summary>
    /// A message counts as sent when the sender creates it or names it in a generic call. If it
    /// does both, the place of the creation is shown, as Made comes first. The sides are matched by
    /// simple class name: a CSExample made in the game needs an On&lt;CSExample&gt; or an "is
    /// CSExample" in the servers.
    /// </summary>
    static IEnumerable<string> Unheard(Code sender, string side, Code listener) =>
        from message in sender.Made.Concat(sender.Named).DistinctBy(static message => message.Key)
        where message.Key.StartsWith(side, StringComparison.Ordinal)
        where !listener.Named.ContainsKey(message.Key) && !forPatches.Contains(message.Key)
        select $"{message.Value}: {message.Key}";

    /// <summary>What an assembly's methods do with classes, each with the first place.</summary>
    sealed class Code
    {
        /// <summary>
        /// Reflection on this answers which class derives from which. The method bodies come from
        /// the second reading below.
        /// </summary>
        readonly Assembly assembly;

        public Code(Assembly assembly)
        {
            this.assembly = assembly;
            // The symbols give file and line for the messages, and reading fails if they are
            // missing. The module is closed after the constructor, so only texts are kept from it.
            using var module = ModuleDefinition.ReadModule(assembly.Location, new ReaderParameters { ReadSymbols = true });
            // Nested types are included, which matters because the bodies of lambdas and async
            // methods are found there. Abstract and external methods have no body.
            foreach (var method in module.GetTypes().SelectMany(static type => type.Methods).Where(static method => method.HasBody))
            {
                foreach (var step in method.Body.Instructions)
                    Read(step, method);
            }
        }

        /// <summary>By "new" or "typeof".</summary>
        public Dictionary<string, string> Made { get; } = [];

        /// <summary>By a call such as On&lt;T&gt;, or by "is".</summary>
        public Dictionary<string, string> Named { get; } = [];

        /// <summary>
        /// Only classes at the end of their line count: an abstract class, or one that others
        /// derive from, needs no entry of its own. If B derives from A and A from T, only B has to
        /// be made somewhere.
        /// </summary>
        public IEnumerable<string> Unmade<T>()
        {
            var classes = assembly.GetTypes().Where(static type => type.IsSubclassOf(typeof(T))).ToList();
            return classes
                .Where(type => !type.IsAbstract && !classes.Exists(other => other.IsSubclassOf(type)))
                .Select(static type => type.Name)
                .Except([.. Made.Keys, .. forPatches]);
        }

        void Read(Instruction step, MethodDefinition method)
        {
            // The operand shows what an instruction deals with, and the opcode how. Any generic
            // call counts for Named, not just On and Bind. Ldtoken stands for "typeof", which is
            // how a list may name a class without creating it.
            switch (step.Operand)
            {
                case GenericInstanceMethod call:
                    foreach (var type in call.GenericArguments)
                        Note(Named, type);
                    break;
                case TypeReference type when step.OpCode == OpCodes.Isinst:
                    Note(Named, type);
                    break;
                case TypeReference type when step.OpCode == OpCodes.Ldtoken:
                    Note(Made, type);
                    break;
                case MethodReference constructor when step.OpCode == OpCodes.Newobj:
                    Note(Made, constructor.DeclaringType);
                    break;
            }

            void Note(Dictionary<string, string> places, TypeReference type)
            {
                // The first place stays. The key is the name without namespace, as in Unmade and
                // Unheard.
                if (!places.ContainsKey(type.Name))
                    places[type.Name] = PlaceOf(step, method.DebugInformation);
            }
        }

        /// <summary>
        /// Not every instruction has a source position, so the last visible one at or before it is
        /// taken. With positions at the offsets 0 and 12, an instruction at 15 belongs to the one
        /// at 12. Without any the place stays empty.
        /// </summary>
        static string PlaceOf(Instruction step, MethodDebugInformation symbols) =>
            symbols.SequencePoints.LastOrDefault(point => !point.IsHidden && point.Offset <= step.Offset) is { } place
                ? $"{place.Document.Url}({place.StartLine})"
                : "";
    }
}
