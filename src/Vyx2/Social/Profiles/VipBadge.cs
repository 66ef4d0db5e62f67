using Zephra.UI;

namespace Vyx2.Social;

/// <summary>The star of a member. The layout contains badges for three levels of membership, but only this one is used.</summary>
public sealed class VipBadge : UILoadable
{
    public const string ParameterVip = "ParameterVip";

    private const string Normal = "ade5001a-0b9a-46e8-b82d-345b0cba49ca";
    private const string Elite = "fdef9a3d-631b-43a4-8853-d35cdeefd664";
    private const string Star = "fa457b31-4c34-40d5-bcc3-9383dd16c610";

    private ContainerUI? starVipBadge;
    private bool? isVip;

    public static Dictionary<string, object?> CreateParameters(bool isVip) => new() { [ParameterVip] = isVip };

    /// <summary>Shows or hides the star. Can be called before the badge has loaded, and overrides the parameter with which it was opened.</summary>
    public void UpdateStatus(bool vip)
    {
        isVip = vip;
        starVipBadge.OrNull()?.Visible = vip;
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        ResourceId = "vip_tiers";
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        Part(Normal).Visible = false;
        Part(Elite).Visible = false;
        starVipBadge = GetComponentById<ContainerUI>(Star);
        UpdateStatus(isVip ?? Parameters.GetBool(ParameterVip));
    }
}
