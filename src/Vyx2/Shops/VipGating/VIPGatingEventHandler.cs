/*
 * Opens the upsell popup that belongs to a gated feature when a VIPGatingEvent arrives. The Gates
 * table supplies the headline, origin and layer: Execute reads the whole row, while
 * VIPGatingController asks OriginOf for the name it reports. A new feature therefore needs its row
 * before it is used with either.
 */
using Vyx2.Analytics;
using Zephra.Shops;

namespace Vyx2.Shops;

public sealed class VIPGatingEventHandler : IEventHandler<VIPGatingEvent>
{
    private const string Back = "Back";
    private const string Front = "Front";
    /// <summary>
    /// Each of the three daily-limit texts serves two rows: publishing opens it on Back, updating
    /// on Front.
    /// </summary>
    private const string Looks = "VYX2_UGC_DAILYLIMIT_LOOKS_VIPPOPUP";
    private const string ArtBooks = "VYX2_UGC_DAILYLIMIT_ARTBOOKS_VIPPOPUP";
    private const string Movies = "VYX2_UGC_DAILYLIMIT_MOVIES_VIPPOPUP";

    /// <summary>For each feature: the headline of the offer, the origin to report to analytics, and the layer on which the offer opens.</summary>
    private static readonly Dictionary<VIPGatingEventType, (string Headline, string Origin, string Layer)> Gates = new()
    {
        [VIPGatingEventType.BECOME_VIP_TO_ENTER_CHATROOM] = ("VYX2_VIP_GATE_VIPCLUB", nameof(QuillfenFeatureName.vip_club_popup), Back),
        [VIPGatingEventType.BECOME_VIP_TO_UNLOCK_VIP_HOME] = ("VYX2_MYHOME_UNLOCKED_VIP", nameof(QuillfenFeatureName.vip_home_popup), Back),
        [VIPGatingEventType.ARTBOOK_EFFECT_INTENSITY] = ("VYX2_VIP_PARTICLES", nameof(QuillfenFeatureName.artbook_advanced_vip_popup), Back),
        [VIPGatingEventType.ARTBOOK_TEXT_EFFECT] = ("VYX2_VIP_ARTBOOK_FONTEFFECTS", nameof(QuillfenFeatureName.artbook_advanced_vip_popup), Back),
        [VIPGatingEventType.BECOME_VIP_TO_OPEN_DAILY_VIP_GIFTS] = ("VYX2_VIP_DAILYVIPGIFTS", "", Back),
        [VIPGatingEventType.VIP_BENEFITS_EVERYWHERE] = ("RB_VIPS_CAN_VIP_ACCOUNT", "", Back),
        [VIPGatingEventType.VIP_CAN_BUY_DIAMOND_TOPUP] = ("RB_VIPS_CAN_DIAMOND_TOP_UP", "", Front),
        [VIPGatingEventType.PUBLISH_LOOK_DAILY_LIMIT] = (Looks, "", Back),
        [VIPGatingEventType.PUBLISH_ARTBOOK_DAILY_LIMIT] = (ArtBooks, "", Back),
        [VIPGatingEventType.PUBLISH_MOVIE_DAILY_LIMIT] = (Movies, "", Back),
        [VIPGatingEventType.UPDATE_LOOK_DAILY_LIMIT] = (Looks, "", Front),
        [VIPGatingEventType.UPDATE_ARTBOOK_DAILY_LIMIT] = (ArtBooks, "", Front),
        [VIPGatingEventType.UPDATE_MOVIE_DAILY_LIMIT] = (Movies, "", Front),
        [VIPGatingEventType.OWN_COLORS] = ("VYX2_VIP_GATE_COLOR", nameof(QuillfenFeatureName.only_vip_purchase_popup), Front),
        [VIPGatingEventType.ARTBOOK_LINKS] = ("VYX2_VIP_ARTBOOK_LINKS", nameof(QuillfenFeatureName.artbook_advanced_vip_popup), Back),
    };

    /// <summary>The name of the offer for analytics; may be empty.</summary>
    public static string OriginOf(VIPGatingEventType feature) => Gates[feature].Origin;

    public void Execute(VIPGatingEvent e)
    {
        // A type without a row is ignored here, whereas OriginOf throws for it. No purchase is
        // passed on, so the view model has no price and looks for the one-month package.
        // OWN_COLORS, for example, opens on Front with VYX2_VIP_GATE_COLOR, and VipUpsell puts
        // "upsell_vip_popup_" before its origin.
        if (Gates.TryGetValue(e.Type, out var gate))
            VipUpsell.Show(gate.Origin, gate.Layer, gate.Headline);
    }
}
