/*
 * Shows a badge's picture by loading the asset that its model names into an image.
 */
using Zephra.UI;

namespace Vyx2.Rewards;

public sealed class AchievementRenderer : ZephraBehaviour
{
    public ZephraImage Snapshot { get; set; } = null!;

    public void Setup(AchievementModel incomingModel) => Snapshot.Load(incomingModel.AssetKey);
}
