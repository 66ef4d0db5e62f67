/*
 * Implements its interface without adding members, and can be subclassed.
 */
namespace Zephra.Commerce;

public class ManagedContentFactory : IManagedContentFactory;
