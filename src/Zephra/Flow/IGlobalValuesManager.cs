namespace Zephra.Flow;

/// <summary>Values that features share, each under a type of its own.</summary>
public interface IGlobalValuesManager;
