namespace Zephra.Shops;

/// <summary>Shows a mark beside a player.</summary>
public interface IProfileParameterRenderer
{
    string? GetProfileId();
}
