namespace Zephra.Analytics;

/// <param name="type">One of <see cref="SessionEndType"/>.</param>
public sealed class SessionEndEvent(string type) : QuillfenBaseEvent("session_end")
{
    public string Type { get; } = type;
}
