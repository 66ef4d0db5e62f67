/*
 * Loads the config of greeting effects for each claim, looks up the claimed id in it and publishes
 * a ClaimGreetingEffectEvent with the effect found.
 */
using Vyx2.Social;

namespace Vyx2.Rewards;

/// <summary>Plays the effect of a greeting when its reward has been claimed.</summary>
public sealed class CollectRewardClaimedEventHandler : IEventHandler<CollectRewardClaimedEvent>
{
    /// <summary>
    /// A dictionary lookup with a null key would throw, so a null id is replaced first.
    /// </summary>
    public void Execute(CollectRewardClaimedEvent e) => PlayEffect(e.CollectId ?? "").Detach("The effect of a greeting was not played");

    /// <summary>
    /// Only a missing config is reported. An id without an entry or without a fullscreen effect is
    /// passed over silently, since the event is also published for grants that are not greetings.
    /// </summary>
    private async Task PlayEffect(string greeting)
    {
        using var loader = Managers.AssetManager.LoadAssetAsync<SpecialGreetingsEffectsConfig>(GreetingConstants.GREETINGS_EFFECTS_CONFIG_KEY);
        if (await loader is not { } config)
            Report.Error("The effects of the greetings are not known");
        else if (config.Entries.GetValueOrDefault(greeting)?.FullscreenEffect is { Length: > 0 } effect)
            EventBus.Instance.Publish(new ClaimGreetingEffectEvent(effect));
    }
}
