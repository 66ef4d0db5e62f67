using Zephra.UI;

namespace Zephra.Account;

/// <summary>Tells a guest what he gets when he registers.</summary>
public sealed class PreRegistrationPopup : UILoadable
{
    private const string FeatureKey = "FEATURE_KEY";
    private const string TitleKey = "TITLE_KEY";

    /// <param name="feature">The key of the text that says why he is asked now.</param>
    /// <param name="title">The key of the headline.</param>
    public static Dictionary<string, object?> CreateParametersObject(string? feature, string title) =>
        new() { [FeatureKey] = feature, [TitleKey] = title };

    protected override void OnAwake()
    {
        base.OnAwake();
        ResourceId = "targeted_pre_registration_popup";
    }
}
