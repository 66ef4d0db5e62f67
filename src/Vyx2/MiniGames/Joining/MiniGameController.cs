using Vyx2.Analytics;
using Zephra.Social;

namespace Vyx2.MiniGames;

/// <summary>Runs a stage.</summary>
public abstract class MiniGameController : ZephraBehaviour
{
    /// <summary>Whether something of the game stands where the activity bar would be.</summary>
    public virtual bool NeedsPlaceOfActivityBar => false;

    /// <summary>Called when the player has his place. The connection may end at any moment from then on.</summary>
    public abstract void SetService(MiniGameService service);

    public abstract void ShowUsersChatMessage(ChatFeedUserMessage userMessage);

    protected override void OnDestroyed() => QuillfenFeatureUsageHandler.FeatureUsageFinished(nameof(QuillfenFeatureName.game));
}
