namespace Vyx2.Quests;

/// <summary>Starts a flow when the studio page of the browser for creations has opened.</summary>
public sealed class UGCBrowserLoaded : FlowEventUnit
{
    public override string EventName => VYXEvents.UGCBrowserLoaded;
}
