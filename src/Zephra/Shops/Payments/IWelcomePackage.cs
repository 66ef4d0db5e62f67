namespace Zephra.Shops;

/// <summary>What a new player is offered once.</summary>
public interface IWelcomePackage;
