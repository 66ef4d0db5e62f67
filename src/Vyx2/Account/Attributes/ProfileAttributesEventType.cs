/*
 * Tells handlers what happened; LOADED comes after MyProfile has the attributes.
 */
namespace Vyx2.Account;

public enum ProfileAttributesEventType
{
    LOADED = 0,
}
