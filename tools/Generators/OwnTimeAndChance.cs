using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.Diagnostics;
using Microsoft.CodeAnalysis.Operations;

namespace Kettlehelm.Generators;

/// <summary>
/// The game has a time and a chance of its own, which tests move and seed. Whoever asks the machine for either takes another course
/// in every run.
/// </summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class OwnTimeAndChance : DiagnosticAnalyzer
{
    const string Clock = "Orvex.Engine.Clock";
    const string Time = "the game's time is Clock's, dates are ServerClock's, and only logs may ask DeviceClock";
    const string Chance = "chance comes from MathUtil.Chance, and in a battle from RandomBattle";

    static readonly DiagnosticDescriptor rule = new(
        "KH0002",
        "The machine is asked for time or chance",
        "'{0}' is another in every run: {1}",
        "Engine",
        DiagnosticSeverity.Warning,
        isEnabledByDefault: true
    );

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics { get; } = ImmutableArray.Create(rule);

    public override void Initialize(AnalysisContext context)
    {
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.EnableConcurrentExecution();
        context.RegisterCompilationStartAction(static start =>
        {
            // The servers live by the machine's clock.
            if (start.Compilation.GetTypeByMetadataName(Clock) != null)
                start.RegisterOperationAction(
                    Check,
                    OperationKind.PropertyReference,
                    OperationKind.ObjectCreation,
                    OperationKind.Invocation
                );
        });
    }

    static void Check(OperationAnalysisContext context)
    {
        ISymbol? asked = context.Operation switch
        {
            IPropertyReferenceOperation property => property.Property,
            IObjectCreationOperation creation => creation.Constructor,
            IInvocationOperation call => call.TargetMethod,
            _ => null,
        };
        if (asked != null && AskInstead(asked) is { } advice)
            context.ReportDiagnostic(Diagnostic.Create(rule, context.Operation.Syntax.GetLocation(), context.Operation.Syntax, advice));
    }

    static string? AskInstead(ISymbol asked) =>
        (asked.ContainingType?.Name, asked.Name) switch
        {
            ("DateTime" or "DateTimeOffset", "Now" or "UtcNow" or "Today") => Time,
            ("Environment", "TickCount" or "TickCount64") => Time,
            ("Stopwatch", ".ctor" or "StartNew" or "GetTimestamp") => Time,
            ("Random", "Shared") => Chance,
            ("Random", ".ctor") when asked is IMethodSymbol { Parameters.IsEmpty: true } => Chance,
            _ => null,
        };
}
