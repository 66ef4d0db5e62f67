using Vyx2.Localisation;
using Zephra.Startup;

namespace Vyx2.Startup;

public sealed class SetupGameInjectionStep() : BootstrapStepBase(nameof(SetupGameInjectionStep))
{
    protected override Task RunInternal(CancellationToken token)
    {
        var injector = ServiceLocator.GetInstance<IInjector>();
        injector.Register<IVYX2OnDemandLocalizationManager>(new VYX2OnDemandLocalizationManager());
        FeatureTypes.Register(
            injector,
            ("ICompetitionsService", "CompetitionsService"),
            ("ICompetitionController", "CompetitionController"),
            ("ILevelGatingController", "LevelGatingController"),
            ("ISpecialCurrencyBarController", "SpecialCurrencyBarController"));
        VYX2DomainInitialization.Initialize(injector);
        return Task.CompletedTask;
    }
}
