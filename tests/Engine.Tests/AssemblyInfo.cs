// There is only one world per process, so tests can't run at the same time. As one collection they also keep their order:
// between collections xunit shuffles it anew in each run, and a fault that one test leaves to the next would show up only now and then.
[assembly: CollectionBehavior(CollectionBehavior.CollectionPerAssembly)]
