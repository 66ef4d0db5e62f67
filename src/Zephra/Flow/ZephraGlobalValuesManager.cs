namespace Zephra.Flow;

public sealed class ZephraGlobalValuesManager : IGlobalValuesManager;
