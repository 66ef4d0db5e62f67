namespace Zephra.Core;

/// <summary>Thrown by a framework handler that the game has to override.</summary>
public sealed class CommandNotImplementedException : Exception
{
    public CommandNotImplementedException()
        : base(GetDefaultErrorMessage())
    {
    }

    public CommandNotImplementedException(string functionName)
        : base(GetErrorMessage(functionName))
    {
    }

    public CommandNotImplementedException(string functionName, Exception inner)
        : base(GetErrorMessage(functionName), inner)
    {
    }

    public static string GetDefaultErrorMessage() =>
        "A command function is not implemented. This might result in missing functionality. Check the stack trace for information. Please override the function thereby avoiding to call the base class to prevent this exception from being thrown.";

    public static string GetErrorMessage(string functionName) =>
        "The command: [" + functionName + "] is supposed to be implemented by the Game teams. Zephra doesn't provide functionality. Please override the function thereby avoiding to call the base class to prevent this exception from being thrown.";
}
