/*
 * Tells the opening of a feature from its closing, with numbers set explicitly.
 */
namespace Vyx2.Startup;

public enum FeatureEventType
{
    Opened = 0,
    Closed = 1,
}
