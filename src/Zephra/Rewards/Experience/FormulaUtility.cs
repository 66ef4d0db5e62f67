using System.Globalization;
using NCalc;

namespace Zephra.Rewards;

/// <summary>Calculates how much experience something gives. The backend sends the formulas.</summary>
public static class FormulaUtility
{
    private static readonly StaticState<Dictionary<string, Func<double, double, double>>> Formulas = new(() => []);

    /// <summary>Calculates the experience for the player's own level.</summary>
    public static int GetXpFromFormula(string? value) =>
        GetXpFromFormula(value, DataModels.Get<Experience>().ExperienceData?.Level ?? 0);

    /// <summary>Calculates the experience for an action between two players of these levels. Gives 0 if there is no formula.</summary>
    public static int GetXpFromFormula(string? value, int senderLevel, int receiverLevel = 1) =>
        string.IsNullOrEmpty(value) ? 0 : Convert.ToInt32(GetOrCreateFormula(value)(senderLevel, receiverLevel));

    public static Func<double, double, double> GetOrCreateFormula(string formulaString)
    {
        if (Formulas.Value.TryGetValue(formulaString, out var formula))
            return formula;

        return Formulas.Value[formulaString] = Compile(formulaString);
    }

    private static Func<double, double, double> Compile(string formula)
    {
        var expression = new Expression(formula, CultureInfo.InvariantCulture);
        expression.Functions["ceilingnearest"] = arguments => VYXMath.Ceil(Number(arguments.Evaluate(0)), Number(arguments.Evaluate(1)));
        if (expression.HasErrors())
            throw new FormatException($"\"{formula}\" is no formula.", expression.Error);

        return (senderLevel, receiverLevel) =>
        {
            expression.Parameters["ActiveProfileLevel"] = senderLevel;
            expression.Parameters["PassiveProfileLevel"] = receiverLevel;
            return Number(expression.Evaluate());
        };
    }

    private static double Number(object? value) => Convert.ToDouble(value, CultureInfo.InvariantCulture);
}
