/*
 * Names the dressing room configurations, which AvatarCustomizationControllerBase uses by default.
 */
namespace Vyx2.Avatars;

public sealed class GenderSpecificDressingRoomConfigId() : GenderSpecificConfigId("dressup_room_shop_config_boys", "dressup_room_shop_config_girls");
