/*
 * Wraps one value for an event; handlers cannot reassign it.
 */
namespace Zephra.Core;

public sealed class ReadOnlyEventArgs<T>(T parameter) : EventArgs
{
    public T Parameter { get; } = parameter;
}
