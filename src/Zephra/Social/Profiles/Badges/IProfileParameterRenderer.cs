namespace Zephra.Social;

/// <summary>Shows a mark beside a player.</summary>
public interface IProfileParameterRenderer
{
    string? GetProfileId();
}
