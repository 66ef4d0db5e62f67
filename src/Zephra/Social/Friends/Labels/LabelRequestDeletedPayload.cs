/*
 * Deleted ending of a label request, told apart by its event name.
 */
namespace Zephra.Social;

public sealed class LabelRequestDeletedPayload() : LabelRequestEndedPayload("labelRequestDeletedEvent");
