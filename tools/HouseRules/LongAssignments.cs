using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;
using Microsoft.CodeAnalysis.Diagnostics;

namespace HouseRules;

/// <summary>
/// <c>(a, b) = (1, 2)</c> is short and plain. From five values on nobody sees any more which belongs to which: then each gets a line of its own.
/// </summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class LongAssignments : DiagnosticAnalyzer
{
    const int TooMany = 5;

    static readonly DiagnosticDescriptor Rule =
        new("HOUSE1", "Long assignment", "{0} values are assigned at once: give each a line of its own", "Style", DiagnosticSeverity.Error, true);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics => ImmutableArray.Create(Rule);

    public override void Initialize(AnalysisContext context)
    {
        context.EnableConcurrentExecution();
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.RegisterSyntaxNodeAction(Check, SyntaxKind.SimpleAssignmentExpression);
    }

    static void Check(SyntaxNodeAnalysisContext context)
    {
        if (context.Node is AssignmentExpressionSyntax { Left: TupleExpressionSyntax, Right: TupleExpressionSyntax { Arguments.Count: >= TooMany and var count } })
            context.ReportDiagnostic(Diagnostic.Create(Rule, context.Node.GetLocation(), count));
    }
}
