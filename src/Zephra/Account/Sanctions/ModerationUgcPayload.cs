/*
 * Carries the request data whose ContentId ModerationEventHandler reports.
 */
using Zephra.Creations;

namespace Zephra.Account;

public sealed record ModerationUgcPayload(DisplayUGCRequestData Model) : IModerationPayload;
