/*
 * Signals that an add-on could not be loaded; cancellation throws OperationCanceledException
 * instead.
 */
namespace Vyx2.Avatars;

public sealed class AnimationLoadingException(string message) : Exception(message);
