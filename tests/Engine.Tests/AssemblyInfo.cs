// There is only one world per process, so tests can't run at the same time.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
