/*
 * Supplies the dressing room's beauty clinic configuration ids for GenderSpecificConfigId.
 */
namespace Vyx2.Avatars;

public sealed class GenderSpecificBeautyClinicInDressingRoomConfigId()
    : GenderSpecificConfigId(forBoys: "7dfb8620-b102-4aed-b9cf-013fdceb1365", forGirls: "d16b3c78-192e-4aca-86ba-1acea734ec54");
