namespace Zephra.Analytics;

[TypeName("lo_co")]
public sealed class ContextZephraLogin : QuillfenBaseContext
{
    public string? LoginId { get; set; }

    public string? LoginName { get; set; }

    public bool IsGuest { get; set; }

    public string? LoginCreationTimestamp { get; set; }
}
