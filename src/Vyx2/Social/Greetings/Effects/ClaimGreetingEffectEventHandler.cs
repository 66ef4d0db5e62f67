/*
 * Uses the event's greeting type as the effect's key and plays it on the front layer.
 */
using Vyx2.Rooms;

namespace Vyx2.Social;

public sealed class ClaimGreetingEffectEventHandler : IEventHandler<ClaimGreetingEffectEvent>
{
    public void Execute(ClaimGreetingEffectEvent e) => Managers.ParticlesManager.PlayParticleEffectOnUi(e.GreetingType, nameof(UIConfig.FixedLayers.Front));
}
