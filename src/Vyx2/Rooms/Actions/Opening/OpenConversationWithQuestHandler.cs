using Vyx2.Quests;
using Zephra.UI;

namespace Vyx2.Rooms;

/// <summary>Opens the first conversation of a map that matches the state of the player's quests.</summary>
public sealed class OpenConversationWithQuestHandler : ActionHandler<OpenConversationWithQuestStatusAction>
{
    private static readonly string[] PopupLayers = [nameof(UIConfig.FixedLayers.Back), nameof(UIConfig.FixedLayers.Front)];

    private readonly CancellationTokenSource stopped = new();

    private static IEnumerable<UILoadable> Screens =>
        PopupLayers.SelectMany(static layer => Managers.UIManager.GetLayer(layer)?.Children ?? []).Select(static child => child.SceneObject.Get<UILoadable>()).OfType<UILoadable>();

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
            if (await QuestConversationMap.Choose(action.map ?? "", stopped.Token) is not { } conversation)
                return;

            // The first click on the host also loads the flows that hear what the player answers.
            await QuestsHelper.UntilLoaded().WaitAsync(stopped.Token);

            // After two quick clicks the player sees only the first result. Whether what still loads is a popup shows only when it has come.
            await App.Loop.Until(static () => !Screens.Any(static screen => screen.AssetState is LoadableState.Idle or LoadableState.Loading), stopped.Token);
            if (!Screens.Any(static screen => screen.Get<OverlaySettings>() is not null))
                ConversationPopup.ShowConversation(conversation);
        }
        finally
        {
            Finish();
        }
    }
}
