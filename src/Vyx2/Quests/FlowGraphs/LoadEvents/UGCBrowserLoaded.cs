namespace Vyx2.Quests;

/// <summary>The studio page of the creation browser has opened.</summary>
public sealed class UGCBrowserLoaded : FlowEventUnit
{
    public override string EventName => VYXEvents.UGCBrowserLoaded;
}
