/*
 * Warns where a null operator is used on a stored engine object. Initialize registers Check for
 * the four kinds of operation that test for null; Check finds the operand in question and reports
 * it if IsKept says that it comes from storage and Is says that its type derives from the engine's
 * class. Locals, parameters and method results pass without a warning. No state is kept between
 * calls, as they may run concurrently.
 */
using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.Diagnostics;
using Microsoft.CodeAnalysis.Operations;

namespace Kettlehelm.Generators;

/// <summary>
/// A destroyed engine object equals null, which `?.`, `??` and `is null` don't see. What has just been looked up may use them all the same;
/// what a field holds, or a property with a field of its own, may have been destroyed since.
/// </summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class DestroyedObjects : DiagnosticAnalyzer
{
    const string EngineObject = "Orvex.Engine.EngineObject";

    static readonly DiagnosticDescriptor rule = new(
        "KH0001",
        "A destroyed object isn't null to this operator",
        "'{0}' may have been destroyed, which this doesn't see: compare it with == null, or ask it IfAlive() first",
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
            // A project that doesn't know the engine's type has nothing to check, so no operation
            // is registered. The symbol is looked up once per compilation, since symbols of
            // different compilations don't match.
            if (start.Compilation.GetTypeByMetadataName(EngineObject) is not { } engineObject)
                return;
            start.RegisterOperationAction(
                operation => Check(operation, engineObject),
                OperationKind.ConditionalAccess,
                OperationKind.Coalesce,
                OperationKind.CoalesceAssignment,
                OperationKind.IsPattern
            );
        });
    }

    static void Check(OperationAnalysisContext context, INamedTypeSymbol engineObject)
    {
        // Picks the operand that is tested for null: the left side of `a?.B` or `a ?? b`. A
        // pattern counts only if it asks for null: `is not null` does, but `is Boss { }` on a
        // field of a base type asks for the type and is left alone.
        var asked = context.Operation switch
        {
            IConditionalAccessOperation access => access.Operation,
            ICoalesceOperation coalesce => coalesce.Value,
            ICoalesceAssignmentOperation assignment => assignment.Target,
            IIsPatternOperation pattern when AsksForNull(pattern.Pattern) => pattern.Value,
            _ => null,
        };
        // An implicit conversion wraps the field reference and may hide its type, for example
        // behind object. The loop removes several in a row; a cast that is written out stays and
        // ends the search.
        while (asked is IConversionOperation { IsImplicit: true } conversion)
            asked = conversion.Operand;
        // IsKept is false for null, so asked is set by the time its type is read.
        if (IsKept(asked) && Is(asked!.Type, engineObject))
            context.ReportDiagnostic(Diagnostic.Create(rule, asked.Syntax.GetLocation(), asked.Syntax));
    }

    /// <summary>
    /// A property counts if a field belongs to it, as with `Target { get; set; }`. One that
    /// computes its value, such as `Target =&gt; Find()`, has no such field and counts as freshly
    /// looked up.
    /// </summary>
    static bool IsKept(IOperation? asked) =>
        asked switch
        {
            IFieldReferenceOperation => true,
            IPropertyReferenceOperation { Property: var property } => property
                .ContainingType.GetMembers()
                .Any(member => member is IFieldSymbol field && SymbolEqualityComparer.Default.Equals(field.AssociatedSymbol, property)),
            _ => false,
        };

    /// <summary>`is null`, `is not null`, `is { }` and `is { } name`.</summary>
    static bool AsksForNull(IPatternOperation pattern) =>
        pattern switch
        {
            INegatedPatternOperation negated => AsksForNull(negated.Pattern),
            IConstantPatternOperation constant => constant.Value.ConstantValue is { HasValue: true, Value: null },
            IRecursivePatternOperation recursive => SymbolEqualityComparer.Default.Equals(recursive.InputType, recursive.NarrowedType),
            _ => false,
        };

    /// <summary>
    /// Climbs the base classes, starting with the type itself. A type parameter has no base class
    /// to climb, so its constraints are asked instead, also through other parameters: with `where T
    /// : U` and `where U : EngineObject`, T matches. No type at all gives false.
    /// </summary>
    static bool Is(ITypeSymbol? type, INamedTypeSymbol wanted)
    {
        for (var each = type; each != null; each = each.BaseType)
        {
            if (SymbolEqualityComparer.Default.Equals(each, wanted))
                return true;
        }
        return type is ITypeParameterSymbol parameter && parameter.ConstraintTypes.Any(constraint => Is(constraint, wanted));
    }
}
