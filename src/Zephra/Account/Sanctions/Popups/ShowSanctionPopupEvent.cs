namespace Zephra.Account;

/// <summary>Opens the popup that tells a player that he was warned, muted or locked out.</summary>
public sealed class ShowSanctionPopupEvent(SanctionPopupData data) : EventBase
{
    public SanctionPopupData Data { get; } = data;
}
