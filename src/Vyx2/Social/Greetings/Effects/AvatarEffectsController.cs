/*
 * Starts a GreetingFlowHandler for each greeting and keeps it in a list until it finishes, so that
 * a destroyed avatar or the controller's own end can reach the greetings that still play. The
 * effects config begins to load with the controller, and each greeting awaits that one loader
 * before it looks up its definition by type.
 */
using Vyx2.Rooms;
using Zephra.Assets;

namespace Vyx2.Social;

/// <summary>Shows the greetings between avatars in a room.</summary>
public sealed class AvatarEffectsController : IDisposable
{
    private readonly List<GreetingFlowHandler> handlers = [];

    private readonly IAssetLoader<SpecialGreetingsEffectsConfig> configLoader =
        Managers.AssetManager.LoadAssetAsync<SpecialGreetingsEffectsConfig>(GreetingConstants.GREETINGS_EFFECTS_CONFIG_KEY);

    private bool isDisposed;

    public void StartGreetingFlow(RoomAvatar? sender, RoomAvatar? receiver, string? greetingType, EffectState initialState, bool isTarget) =>
        HandleEffect(sender, receiver, greetingType, initialState, isTarget).Detach("A greeting was not shown");

    public void AvatarDestroyed(int avatarId)
    {
        // Loops over a copy, because RemoveAvatar can finish a handler, whose Finished event then
        // takes it out of the list.
        foreach (var handler in handlers.ToArray())
            handler.RemoveAvatar(avatarId);
    }

    public void Dispose()
    {
        // A greeting that is still waiting for the config checks this flag afterwards and then
        // adds no handler.
        isDisposed = true;
        configLoader.Dispose();
        handlers.ForEach(handler => handler.Dispose());
        handlers.Clear();
    }

    private async Task HandleEffect(RoomAvatar? sender, RoomAvatar? receiver, string? greetingType, EffectState initialState, bool isTarget)
    {
        var config = await configLoader;
        if (isDisposed)
            return;

        if (config?.Entries.GetValueOrDefault(greetingType ?? "") is not { } definition)
        {
            Report.Error(config is null
                ? "[AvatarEffectsController] No greetings effects config"
                : $"Greeting type not part of SpecialGreetingsEffectsConfig: '{greetingType}'");
            return;
        }

        var handler = new GreetingFlowHandler(sender.OrNull(), receiver.OrNull(), definition, initialState, isTarget);
        // Subscribed and listed before the first step, since a flow with nothing to play can
        // finish inside PlayNextStep.
        handler.Finished += () => handlers.Remove(handler);
        handlers.Add(handler);
        handler.PlayNextStep();
    }
}
