using Vyx2.Quests;
using Zephra.UI;

namespace Vyx2.Rooms;

/// <summary>Opens the first conversation of a map that matches the state of the player's quests.</summary>
public sealed class OpenConversationWithQuestHandler : ActionHandler<OpenConversationWithQuestStatusAction>
{
    private static readonly string[] PopupLayers = [nameof(UIConfig.FixedLayers.Back), nameof(UIConfig.FixedLayers.Front)];

    private readonly CancellationTokenSource stopped = new();

    public override void Stop()
    {
        stopped.Cancel();
        base.Stop();
    }

    protected override void Act() => Open().Detach($"{action.map} has opened no conversation");

    private async Task Open()
    {
        try
        {
            if (await QuestConversationMap.Choose(action.map ?? "", stopped.Token) is { } conversation && !IsPopupThere())
                ConversationPopup.ShowConversation(conversation);
        }
        finally
        {
            Finish();
        }
    }

    /// <summary>
    /// Whether a popup is open or loading. Then no conversation opens: after two quick clicks the player sees only the first result.
    /// </summary>
    private static bool IsPopupThere() => PopupLayers
        .SelectMany(layer => Managers.UIManager.GetLayer(layer)?.Children ?? [])
        .Any(child => child.SceneObject.Get<UILoadable>() is { } screen && (!screen.IsLoaded() || screen.Get<OverlaySettings>() is not null));
}
