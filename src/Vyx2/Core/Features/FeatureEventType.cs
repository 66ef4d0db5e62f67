/*
 * Tells receivers of a FeatureEvent whether the feature opened or closed.
 */
namespace Vyx2.Core;

public enum FeatureEventType
{
    Opened = 0,
    Closed = 1,
}
