/*
 * Accepted ending of a label request, told apart by its event name.
 */
namespace Zephra.Social;

public sealed class LabelRequestAcceptedPayload() : LabelRequestEndedPayload("labelRequestAcceptedEvent");
