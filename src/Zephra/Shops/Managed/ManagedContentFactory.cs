namespace Zephra.Shops;

public class ManagedContentFactory : IManagedContentFactory;
