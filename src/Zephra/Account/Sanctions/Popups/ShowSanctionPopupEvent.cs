namespace Zephra.Account;

/// <summary>Asks to tell the player that he was warned, muted or locked out.</summary>
public sealed class ShowSanctionPopupEvent(SanctionPopupData data) : EventBase
{
    public SanctionPopupData Data { get; } = data;
}
