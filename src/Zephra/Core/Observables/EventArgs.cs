/*
 * Wraps one value for an event; handlers may replace it.
 */
namespace Zephra.Core;

public sealed class EventArgs<T>(T parameter) : EventArgs
{
    public T Parameter { get; set; } = parameter;
}
