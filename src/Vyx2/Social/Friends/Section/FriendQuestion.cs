using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Social;

/// <summary>Asks the player to confirm a change of a friendship.</summary>
internal static class FriendQuestion
{
    /// <param name="headerKey">The localization key of the headline.</param>
    /// <param name="bodyKey">The localization key of the question. Its text has a placeholder for the friend's name.</param>
    /// <param name="friend">The friend whom the change concerns.</param>
    /// <param name="ct">Closes the popup when cancelled.</param>
    /// <param name="yesKey">The localization key of the button that confirms the change.</param>
    /// <param name="noKey">The localization key of the button that cancels it.</param>
    public static async Task<bool> Ask(string headerKey, string bodyKey, Profile friend, CancellationToken ct, string yesKey = "OK", string noKey = "CANCEL")
    {
        var isSure = false;
        var popup = (GenericPopupViewModelConstructed)GenericPopupBuilder.Create()
            .WithHeader(headerKey)
            .WithBody(bodyKey, [friend.Name])
            .WithAcceptButton(yesKey, _ => isSure = true)
            .WithDeclineButton(noKey)
            .Build();
        try
        {
            await popup.Open(nameof(UIConfig.FixedLayers.Front), PersistentState.NOT_PERSISTANT, ct);
            await App.Loop.Until(() => popup.IsClosed || popup.HasEnded, ct);
            return isSure;
        }
        finally
        {
            popup.Close();
        }
    }
}
