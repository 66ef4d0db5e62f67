/*
 * Gives carriables their own element type; PoseElement supplies the behaviour, with empty bounds.
 */
namespace Vyx2.Creations;

public sealed class CarriableElement : PoseElement;
