namespace Zephra.Core;

/// <param name="Error">The validator's code for what is wrong; empty if the text is valid.</param>
public readonly record struct ValidationResult(string Error)
{
    public static readonly ValidationResult Valid = new("");

    public bool IsValid => Error.Length == 0;
}
