public class HomeMonsterMgr(Transform stage) : HomePersonMgr(stage);
