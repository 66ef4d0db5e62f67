using Zephra.Rewards;

namespace Zephra.Social;

/// <summary>Shows a player's level.</summary>
public interface IProgressionRenderer : IProfileParameterRenderer
{
    void RenderProgression(ExperienceData progression);
}
