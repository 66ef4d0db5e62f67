namespace Zephra.Core;

/// <param name="Error">What is wrong, as one of the validator's codes; empty when nothing is.</param>
public readonly record struct ValidationResult(string Error)
{
    public static readonly ValidationResult Valid = new("");

    public bool IsValid => Error.Length == 0;
}
